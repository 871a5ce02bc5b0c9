import { record } from './pretend/phoneState';

export const lockOrientation = async (to: 'landscape' | 'portrait') => record('locked orientation', to);
