import { type EventParams, trackEvent } from '@/platform/telemetry';

export const AnalyticsLogger = {
  /** Never throws and never delays. No token, phone number or typed text belongs in `params`. */
  logEvent(name: string, params?: EventParams) {
    trackEvent(name, params);
  },

  /** An advertising event. No advertiser's library is linked, so it goes to analytics, under a name of its own. */
  logFacebookEvent(name: string) {
    trackEvent('advertising_event', { name });
  },
};
