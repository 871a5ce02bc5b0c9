export { AvailableInitial } from './availability/AvailableInitial';
export { DemoAvailability } from './availability/DemoAvailability';
