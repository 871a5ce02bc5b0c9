import buildSettings from '@build-settings';

const SETTING_KEYS = [
  'ENV',
  'SERVER_BASE_URL',
  'TARVEX_SERVER_URL',
  'AWS_URL',
  'BUCKET_NAME',
  'IMAGE_ASSET_URL',
  'SOURCE',
  'APP_TYPE',
  'ORG_APP_TYPE',
  'APP_VERSION',
  'GOOGLE_DIRECTIONS_API_KEY',
  'PLACES_URL',
  'RAZOR_PAY_KEY',
  'MEETING_URL',
  'MEETING_ROOM_URL',
  'VIDEO_EMBED_URL',
  'VIDEO_SHORT_LINK_HOST',
  'ZD_URL',
  'PLAY_STORE_URL',
  'APP_STORE_URL',
  'LEARNER_PLAY_STORE_URL',
  'LEARNER_APP_STORE_URL',
  'CONTACT_PAGE_URL',
  'SUPPORT_EMAIL',
  'BILLING_EMAIL',
  'OTP_SENDER_EMAIL',
  'SUPPORT_PAGE_VERIFY_ENQUIRY',
  'WEBINAR_HELP_LINK',
  'FIRST_ONLINE_CLASS',
  'REQUEST_FEE_CLASS',
  'UPLOAD_NOTES_STUDENTS',
  'GUIDE_BRIVOLO_LIVE',
  'VIRTUAL_CALL_ARTICLE',
  'GROUP_DEMO_ARTICLE',
  'RESCHEDULE_DEMO_ARTICLE',
  'LIVE_QUESTIONS_BOOKING_PAGE',
  'HOW_SECURE_PAY_WORKS',
  'TUTORS_PER_ENQUIRY',
  'FAQ_ASSURED_COINS',
  'BRIVOLO_ASSURED_GUIDELINES',
  'CUSTOMER_SUPPORT',
  'PAYMENT_FRAUD_ARTICLE',
  'COMPLETE_PROFILE_ARTICLE',
  'HOW_TO_USE_VIDEO',
  'COIN_POLICY_ARTICLE',
  'PAID_CLASS_POLICY_ARTICLE',
  'IGNORE_CHARGE_ARTICLE',
  'PARTNERSHIP_TERMS',
  'FEE_DEDUCTIONS_ARTICLE',
  'GST_TCS_ARTICLE',
  'PAYOUT_ARTICLE',
  'OPERATOR_NAME',
  'OPERATOR_ADDRESS',
  'LISTING_DOMAIN',
] as const;

/** No link to a meeting and no page of the helpdesk needs these, so no secret need ship. */
type OptionalKey = `ZOOM_ISV_APP_${'KEY' | 'SECRET'}` | `ZD_${'APP_ID' | 'CLIENT_ID' | 'CHAT_KEY'}`;
type Settings = Record<(typeof SETTING_KEYS)[number], string> & Partial<Record<OptionalKey, string>>;

/** Phones load nothing over http. Pages that open in the browser are another matter. */
const LOADED = [
  'SERVER_BASE_URL',
  'TARVEX_SERVER_URL',
  'AWS_URL',
  'IMAGE_ASSET_URL',
  'PLACES_URL',
  'VIDEO_EMBED_URL',
];

// The local web server adds these to the page, so that one finished build serves any pair of ports.
const { servedSettings } = globalThis as { servedSettings?: Partial<Settings> };

export const settings = readSettings({ ...buildSettings, ...servedSettings });

/** A development build logs, and in a browser shows the phone panel. Every other build is a release. */
export const isDevelopment = settings.ENV === 'development';

export const appVersionCode = Number.parseInt(settings.APP_VERSION, 10);

export function readSettings(given: Partial<Settings>): Readonly<Settings> {
  const missing = SETTING_KEYS.filter((key) => !given[key]);
  if (missing.length > 0) throw new Error(`Missing build setting: ${missing.join(', ')}`);

  const complete = given as Settings;
  if (!/^\d+/.test(complete.APP_VERSION)) throw new Error('APP_VERSION must be a whole number');
  if (complete.ENV === 'development') return complete;

  const faults = Object.entries(complete).flatMap(([key, value]) => {
    const fault = value && releaseFault(key, `${value}`);
    return fault ? `${key} ${fault}` : [];
  });
  if (faults.length > 0) throw new Error(`Build settings unfit for a release: ${faults.join(', ')}`);
  return complete;
}

function releaseFault(key: string, value: string) {
  if (key === 'ZOOM_ISV_APP_SECRET') return 'must be left out, as anyone can read it';
  if (/^local$|^http:\/\/127\./.test(value)) return 'is still the local one';
  if (LOADED.includes(key) && !value.startsWith('https://')) return 'must begin with https://';
  // A link's whole path tells what it opens.
  if (key === 'SERVER_BASE_URL' && !/^https:..[^/]+$/.test(value)) return 'must end with its host';
}
