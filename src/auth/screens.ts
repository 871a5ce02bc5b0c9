export {
  InactiveScreen,
  IncompleteScreen,
  ProfileClosedScreen,
  RejectScreen,
} from './account-states/accountStateScreens';
export { NoInternetConnectionScreen, PerformingUpgradeScreen } from './account-states/serviceStateScreens';
export { WrongAppScreen } from './account-states/WrongAppScreen';
export { LoginScreen } from './login/LoginScreen';
export { HomeScreen } from './welcome/HomeScreen';
