export { FileViewer } from './FileViewer';
export { MediaViewer } from './MediaViewer';
