export { CategorySelection } from './CategorySelection';
export { EditIntroVideo } from './EditIntroVideo';
export { GalleryOverview } from './GalleryOverview';
export { IntroVideoList } from './IntroVideoList';
export { IntroVideoInitial } from './Invitation';
export { RecordIntroVideo } from './script/RecordIntroVideo';
export { ScriptForIntroVideo } from './script/ScriptForIntroVideo';
