import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { listenForLinks } from './src/app/startup/incomingLinks';
import { listenForPushes } from './src/app/startup/pushMessages';

// Here, because a push starts the app's code without drawing anything.
listenForPushes();
listenForLinks();

AppRegistry.registerComponent('BrivoloProviderApp', () => App);
// The generated native projects and the browser page start the component that Expo names.
registerRootComponent(App);
