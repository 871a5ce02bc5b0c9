export { account } from './account';
export { memberSwitch } from './memberSwitch';
export { signIn } from './signIn';
export { survey } from './survey';
