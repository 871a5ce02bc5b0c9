import { exactFlag, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
export type Interstitial = ValueOf<typeof readInterstitial>;
export type MissingInformationReply = ValueOf<typeof readMissingInformation>;

const readInterstitial = record({
  id: textOrNumber,
  mobileImageLink: text,
  heading: text,
  /** HTML. */
  description: text,
  buttonText: text,
});

const readMissingInformation = record({
  toShowMissingAttributePopUp: exactFlag,
  topicName: text,
  /** The category's id on the web site. */
  id: textOrNumber,
});

export const server = requestsOf({
  SHOW_COINS_POPUP: serverReply,
  HIDE_COINS_POPUP: serverReply,
  INTERSTITIAL_POPUP: replyWith({ interstitialData: readInterstitial }),
  INTERSTITIAL: anyAnswer,
  GET_USER_MISSING_ATTRIBUTE_INFO: readMissingInformation,
});

/** The server credits the day's bonus, and answers whether to tell of it. */
export const loadDailyBonus = () => server.get('SHOW_COINS_POPUP');

export const hideCoinsPopup = () => server.get('HIDE_COINS_POPUP');

export const loadInterstitial = () => server.get('INTERSTITIAL_POPUP');

export const skipInterstitial = (id: Interstitial['id']) =>
  server.get('INTERSTITIAL', { id, clickType: 'skip' });

export const loadMissingInformation = () => server.get('GET_USER_MISSING_ATTRIBUTE_INFO');
