import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { listenForLinks } from './src/app/startup/incomingLinks';
import { listenForPushes } from './src/app/startup/pushMessages';
import { tidyUp } from './src/app/startup/startUp';

// Here, because a push starts the app's code without drawing anything.
listenForPushes();
listenForLinks();
// Here, because the first screen may be drawn again while files that were picked before are being sent.
tidyUp();

AppRegistry.registerComponent('BrivoloProviderApp', () => App);
// The generated native projects and the browser page start the component that Expo names.
registerRootComponent(App);
