export { loadUnansweredCategories, saveCategoryAnswers } from './category-questions/api';
export type { TopicAnswers } from './category-questions/questionnaire';
export { TopicQuestionsForm } from './category-questions/TopicQuestionsForm';
export { DOCUMENT_KINDS, type DocumentKind } from './identity/documentKinds';
export { IdentityForm } from './identity/IdentityForm';
export { PhotoUpload } from './photo/PhotoUpload';
export { isRealPhoto, photoNote } from './photo/photoRules';
