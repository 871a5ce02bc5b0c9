import { flag, list, number, record, text, textOrNumber, type ValueOf } from './fields';

/** What the student said, the price, and the provider's next action. Both generations of the page read it. */
export type EnquiryDetail = ValueOf<typeof readDetail>;

export type Answer = ValueOf<typeof answer>;

const answer = record({ name: text, value: list(text) });
const place = record({ latitude: number, longitude: number });

export const readDetail = record({
  /** The next action: a key of `EnquiryButton`, "REVIEW" or "MIGRATE_TUTOR_MESSAGE". */
  buttonType: text,
  buttonMessage: text,
  buttonUrl: text,
  upgradeUrl: text,
  /** Absent means verified. */
  emailVerified: flag,
  enquiryCreated: textOrNumber,
  reviewRequiredNumber: number,
  seekerName: text,
  enquiryStatus: text,
  /** The student has started classes with another provider. */
  isStudentConvertedForNeed: flag,

  createdOn: text,
  attributes: list(answer),
  availability: list(answer),
  bestTimeToCall: list(answer),
  needDescription: text,
  classLocations: list(text),
  budget: record({ budgetRangeMin: textOrNumber, budgetRangeMax: textOrNumber }),
  isTrialClass: flag,
  trialClass: record({ trialClassStartTime: text, trialClassEndTime: text }),
  showIntentBlock: flag,
  hideIntentQuestionAnswers: flag,
  userLastLogin: text,

  showMapView: flag,
  seekerLocation: place,
  providerLocation: place,
  addGoogleAddress: text,
  enqPreferenceChanged: flag,

  isFree: flag,
  isPrimeNeed: flag,
  /** Whether contacting costs coins at all. */
  coins: flag,
  coinsCount: number,
  reducedCoins: number,
  /** The usual price, where demand has raised it. */
  actualCoins: number,
  showDynamicPriceCoins: flag,
  showBottomText: flag,

  showContactLaterButton: flag,
  isContactLaterEnquiry: flag,
  contactLaterBidCoins: number,
  minBidCoins: number,
  maxBidCoins: number,

  chargeType: text,
  chargeRate: textOrNumber,
  numOfClasses: textOrNumber,
  disclaimer: text,
  previousMessage: text,
  providerPhoneNumber: text,
});
