import { type EventParams, trackEvent } from '@/platform/telemetry';

export const AnalyticsLogger = {
  /** Never throws and never delays. No token, phone number or typed text belongs in `params`. */
  logEvent(name: string, params?: EventParams) {
    trackEvent(name, params);
  },
};
