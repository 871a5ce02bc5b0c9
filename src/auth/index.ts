export {
  loadUnansweredCategories,
  saveCategoryAnswers,
  type TopicQuestionSet,
} from './category-questions/api';
export type { TopicAnswers } from './category-questions/questionnaire';
export { TopicQuestionsForm } from './category-questions/TopicQuestionsForm';
export { DOCUMENT_KINDS, type DocumentKind } from './identity/documentKinds';
export { IdentityForm } from './identity/IdentityForm';
export { ConsentButton } from './onboarding/ConsentButton';
export { ProfileStatusSteps } from './onboarding/ProfileStatusSteps';
export { PhotoUpload } from './photo/PhotoUpload';
export { isRealPhoto, photoNote } from './photo/photoRules';
export { FadingLabel } from './sign-up/FadingLabel';
