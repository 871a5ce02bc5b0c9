import { getAnalytics, logEvent, logScreenView, setUserId } from '@react-native-firebase/analytics';
import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';

export type EventParams = Record<string, unknown>;

export function trackEvent(name: string, params?: EventParams) {
  quietly(() => logEvent(getAnalytics(), name, params));
}

export function trackScreen(name: string) {
  quietly(() => logScreenView(getAnalytics(), { screen_name: name, screen_class: name }));
}

export function setAnalyticsUser(id: string | null) {
  quietly(() => setUserId(getAnalytics(), id));
}

export function recordCrash(error: unknown) {
  quietly(() => recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))));
}

/** A lost report must never cost the provider anything. */
function quietly(report: () => unknown) {
  new Promise((resolve) => resolve(report())).catch(() => {});
}
