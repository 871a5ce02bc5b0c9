import { flag, list, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';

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
  /** "JOB" for a job; never the status. */
  enquiryType: text,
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
  trialClass: record({
    trialClassStartTime: text,
    trialClassEndTime: text,
    demoTime: textOrNumber,
    liveClassId: text,
  }),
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

  // Read by the transaction page alone.
  /** Each a label and a value, with ":" between them. */
  preferrences: list(text),
  /** For whom the classes are: "MYSELF", or how `studentName` is related to the one who asks. */
  relation: record({ name: text }),
  studentName: text,
  /** Given for a master class only. */
  masterClassDate: text,
  masterClassTitle: text,
  masterClassStatus: text,
  /** Absent until the provider has taken any. */
  enquiryNotes: text,

  isNewAssuredFlowTest: flag,
  shortOnboardTestForApp: flag,
  showAutoAppliedTag: flag,
  demoStatus: text,
  demoAcceptTimeLimit: textOrNumber,
  attendeeId: textOrNumber,
  /** A payment has been requested, `daysPayReq` days ago. */
  isPayReqHours: flag,
  daysPayReq: number,
  transProposalID: textOrNumber,
  userPartOfOneClick: flag,
  userActivatedOneClick: flag,
  v2RetentionData: record({ isV2RetentionMember: flag, isV2StepsCompleted: flag }),

  isDeducted: flag,
  deductionReason: text,
  /** Coins are deducted again when a call connects. */
  v2NeedABTest: flag,
  isUserPartofNewMonthlyPlans: flag,
  isUserPartOfRolloutTest: flag,
  /** Other than 0 where the platform takes a fee, whose terms are in `popUpdata`. */
  processingPercentage: number,
  popUpdata: record({ nextProcessingPercentage: text, flatFeeAmount: text, flatFee: text }),
});
