import type { EnquiryDetail } from '@/enquiry-detail/records/EnquiryDetail';
import { classLocationOf } from '@/services/constants/EnquiryConstants';
import {
  bidRangeOf,
  type Enquiry,
  endOf,
  isAnswered,
  nth,
  responder,
  reviewsNeededFor,
  STUDENT_NAME,
  termsOf,
  type Viewing,
} from '../../tables';
import { postedText } from '../enquiries';
import { nextActionOf } from './nextAction';

export const ADDRESS_PAGE = '/branch/addAddress';

const USUAL_PRICE = 40;

/** By locality id. */
const PLACES: Record<number, { latitude: number; longitude: number }> = {
  701: { latitude: 12.9352, longitude: 77.6245 },
  702: { latitude: 12.9784, longitude: 77.6408 },
  703: { latitude: 18.5074, longitude: 73.8077 },
  704: { latitude: 12.9116, longitude: 77.6474 },
  705: { latitude: 17.4401, longitude: 78.3489 },
};
const PROVIDER_PLACE = { latitude: 12.925, longitude: 77.5938 };

/** By topic id. */
const ANSWERS: Record<number, Record<string, string[]>> = {
  301: { Board: ['CBSE'], Subjects: ['Mathematics', 'Science'] },
  302: { 'Current level': ['Intermediate'], Purpose: ['Job interviews', 'Office meetings'] },
  303: { Board: ['State Board'], Subjects: ['Physics', 'Chemistry'] },
  304: { 'Current level': ['Beginner'], Purpose: ['Data analysis', 'Automation'] },
  305: { Exam: ['JEE Main'], Subjects: ['Mathematics', 'Physics'] },
  306: { 'Age of the student': ['9 years'], 'Current level': ['Knows the basics'] },
  307: { Board: ['ICSE'], Subjects: ['All subjects'] },
};

export function detailOf(viewing: Viewing): EnquiryDetail {
  const { world, account, enquiry } = viewing;
  const provider = responder(account);
  const isOnline = enquiry.classLocPref === 'ONLINE';
  const action = nextActionOf(viewing);
  const hideIntentQuestionAnswers = [null, 'STARTER'].includes(account.presentTier);
  return {
    ...action,
    upgradeUrl: action.buttonType === 'BUYMORECOINS' ? '/provider/makePayment' : '',
    emailVerified: account.isEmailVerified,
    enquiryCreated: new Date(enquiry.createdAt).toISOString(),
    reviewRequiredNumber: reviewsNeededFor(viewing),
    seekerName: enquiry.student.name,
    enquiryStatus: enquiry.status,
    isStudentConvertedForNeed: enquiry.isStudentConvertedForNeed,

    ...whatTheStudentSaid(enquiry),
    classLocations: [classLocationOf(enquiry.classLocPref, account.providerType).label],
    showIntentBlock: enquiry.isPrimeNeed || enquiry.featuredStatus !== '',
    hideIntentQuestionAnswers,
    userLastLogin: postedText(enquiry.createdAt, world.clock.now()),

    showMapView: !isOnline,
    seekerLocation: PLACES[enquiry.locality.localityId],
    providerLocation: provider.hasAddress ? PROVIDER_PLACE : {},
    addGoogleAddress: ADDRESS_PAGE,
    enqPreferenceChanged: provider.enqPreferenceChanged,

    ...priceFields(viewing),
    chargeType: nth(['PER_MONTH', 'PER_HOUR', 'PACKAGE'], enquiry.enqId),
    previousMessage: provider.savedMessage.replaceAll(STUDENT_NAME, enquiry.student.name),
    providerPhoneNumber: account.mobileNumber,
  };
}

function whatTheStudentSaid({ enqId, topic, need, createdAt, isTrialClass, demo }: Enquiry): EnquiryDetail {
  const answers = {
    ...ANSWERS[topic.topicId],
    'Plan to start': [nth(['Immediately', 'Within a month', 'Not sure yet'], enqId)],
  };
  const lowestBudget = nth([2000, 3000, 5000], enqId);
  return {
    createdOn: written(createdAt, { dateStyle: 'medium' }),
    attributes: Object.entries(answers).map(([name, value]) => ({ name, value })),
    availability: [
      { name: 'Weekdays', value: [nth(['5 pm - 8 pm', '7 am - 9 am'], enqId)] },
      { name: 'Weekends', value: ['10 am - 1 pm', '4 pm - 7 pm'] },
    ],
    bestTimeToCall: enqId % 2 ? [{ name: 'Weekdays', value: ['After 6 pm'] }] : [],
    needDescription: need,
    budget: { budgetRangeMin: lowestBudget, budgetRangeMax: lowestBudget * 2 },
    isTrialClass,
    trialClass: demo
      ? {
          trialClassStartTime: written(demo.startsAt, { dateStyle: 'medium', timeStyle: 'short' }),
          trialClassEndTime: written(endOf(demo), { timeStyle: 'short' }),
        }
      : undefined,
  };
}

function priceFields({ world, enquiry }: Viewing): EnquiryDetail {
  const { takesBids, bidCoins } = termsOf(world, enquiry);
  const { isFree, coinsCount } = enquiry;
  const isOpen = !isAnswered(enquiry);
  return {
    isFree,
    isPrimeNeed: enquiry.isPrimeNeed,
    coins: isOpen && !isFree,
    coinsCount: isFree ? 0 : coinsCount,
    reducedCoins: enquiry.reducedCoins ?? undefined,
    actualCoins: Math.min(coinsCount, USUAL_PRICE),
    showDynamicPriceCoins: isOpen && coinsCount >= USUAL_PRICE,
    showBottomText: isOpen && !isFree && coinsCount === USUAL_PRICE,
    showContactLaterButton: isOpen && takesBids && bidCoins === null,
    isContactLaterEnquiry: isOpen && bidCoins !== null,
    contactLaterBidCoins: bidCoins ?? undefined,
    ...bidRangeOf(enquiry),
  };
}

const written = (time: number, format: Intl.DateTimeFormatOptions) =>
  new Date(time).toLocaleString('en-IN', format);
