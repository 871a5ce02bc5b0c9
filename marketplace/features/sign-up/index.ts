export { signUpCategories } from './categories';
export { contactChecks } from './contactChecks';
export { formFields } from './formFields';
export { signUpProfile } from './profile';
export { registration } from './registration';
