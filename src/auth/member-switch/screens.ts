export { SwitchBackToAdminPage } from './SwitchBackToAdminPage';
export { SwitchUserPage } from './SwitchUserPage';
