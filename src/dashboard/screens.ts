export { loadHomeShell } from './home/HomeShell';
export { DrawerComponent } from './menu/DrawerComponent';
