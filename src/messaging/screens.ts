export { NewMessageScreen } from './chat/NewMessageScreen';
export { StudentMessageScreen } from './enrolled/StudentMessageScreen';
export { NewBatchMessageScreen } from './group/NewBatchMessageScreen';
export { AllClassRecordings } from './stored-files/AllClassRecordings';
export { BrivoloFileManager } from './stored-files/BrivoloFileManager';
export { NewMessageListScreen } from './threads/NewMessageList';
