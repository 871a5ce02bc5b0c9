export { appRating } from './appRating';
export { appVersion } from './appVersion';
export { devices } from './devices';
