import buildSettings from '@build-settings';

/** A release may leave these out: no link to a meeting and no page of the helpdesk needs them. */
type OptionalKey = `ZOOM_ISV_APP_${'KEY' | 'SECRET'}` | `ZD_${'APP_ID' | 'CLIENT_ID' | 'CHAT_KEY'}`;
type Settings = Omit<typeof buildSettings, OptionalKey> & Partial<Record<OptionalKey, string>>;

// The local web server adds these to the page, so that one finished build serves any pair of ports.
const { servedSettings } = globalThis as { servedSettings?: Partial<Settings> };

/** Fixed at build time, where `settings/check.js` refuses unfit ones. */
export const settings: Readonly<Settings> = { ...buildSettings, ...servedSettings };

/** A development build logs, and in a browser shows the phone panel. Every other build is a release. */
export const isDevelopment = settings.ENV === 'development';

export const appVersionCode = Number.parseInt(settings.APP_VERSION, 10);
