import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';

AppRegistry.registerComponent('BrivoloProviderApp', () => App);
// The generated native projects and the browser page start the component that Expo names.
registerRootComponent(App);
