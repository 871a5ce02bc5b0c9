import { record } from './pretend/phoneState';
import type { EventParams } from './telemetry';

export const trackEvent = (name: string, params?: EventParams) => record('tracked event', name, params);
export const trackScreen = (name: string) => record('tracked screen', name);
export const setAnalyticsUser = (id: string | null) => record('tracked user', id ?? '');
export const recordCrash = (error: unknown) => record('reported crash', String(error));
