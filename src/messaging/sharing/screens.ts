export { ShareContentScreen } from './ShareContentScreen';
