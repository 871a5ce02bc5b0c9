export { BrivoloCourse } from './BrivoloCourse';
export { DocumentUnit, VideoUnit, YoutubeVideoUnit } from './viewers';
