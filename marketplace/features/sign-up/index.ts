export { signUpCategories } from './categories';
export { contactChecks } from './contactChecks';
export { signUpProfile } from './profile';
export { registration } from './registration';
