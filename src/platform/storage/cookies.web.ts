import { record } from '../pretend/phoneState';

/** The local marketplace sets none. */
export const clearCookies = async (): Promise<void> => record('cleared cookies');
