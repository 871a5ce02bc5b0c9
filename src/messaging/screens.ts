export { NewMessageScreen } from './chat/NewMessageScreen';
export { NewMessageListScreen } from './threads/NewMessageList';
