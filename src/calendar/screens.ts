export { AcceptDemoClass } from './acceptance/AcceptDemoClass';
export { TrainingModeInfo } from './acceptance/TrainingModeInfo';
export { AvailableInitial } from './availability/AvailableInitial';
export { DemoAvailability } from './availability/DemoAvailability';
export { SlotSelectionScreen } from './booking/SlotSelectionScreen';
export { CalendarInitial } from './page/CalendarInitial';
export { CalendarPage } from './page/CalendarPage';
export { SettingsPage } from './sync/SettingsPage';
