import { openCalendarTab } from '@/calendar';
import { TUTOR_TYPE } from '@/services/account/constants';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { textOf } from '@/services/textFormats';
import type { PendingRankingFactor } from './api';

export type ScoreAction = {
  title: string;
  lines: string[];
  /** Without a button and a link, the whole card is pressed. */
  button?: string;
  link?: string;
  open?: () => unknown;
};

// biome-ignore lint/suspicious/noTemplateCurlyInString: the server's placeholder
const PROVIDER_ID = '${providerId}';

export function factorAction(factor: PendingRankingFactor, providerInstance?: string | number): ScoreAction {
  const { shortName, name, labelForIndividuals: title = '', score = 0, cta } = factor;
  if (shortName === 'APPLY_FOR_BRIVOLO_PARTNERSHIP') {
    return {
      title: 'Apply for Brivolo Partnership',
      lines: ['Partner Tutors rank above Normal Tutor'],
      link: 'Learn More',
      open: () => openUrl('/newRegister/brivoloPartnership'),
    };
  }
  if (name === 'Velscore Boost') {
    const lines = ['Use Brivolo Coins to boost your Vel Score and rank ahead of competition.'];
    return { title, lines, open: () => navigate('BoostRankingPage') };
  }
  if (name === 'Teach on Brivolo LIVE') {
    const lines = [`(Adds ${score} to Velscore for each hour of class)`];
    return { title, lines, open: openCalendarTab };
  }
  const open = cta ? () => openUrl(cta.replace(PROVIDER_ID, textOf(providerInstance))) : undefined;
  return { title, lines: [`(Adds ${score} to Velscore)`], open };
}

const ADVICE: ScoreAction[] = [
  {
    title: 'Turn On Demo Availability',
    lines: [
      'Receive new Demo Class requests from potential Students',
      'Your ranking will improve, improving your visibility among students.',
    ],
    button: 'Turn On Demo Availability',
    open: () => navigate('DemoAvailability'),
  },
  {
    title: 'Improve Conversion rate',
    lines: ['Follow-up on every enquiry to maximise conversions.', 'Never miss a scheduled Demo class.'],
  },
  {
    title: 'Improve Average Fee per Student',
    lines: [
      'Ensure all respect payments are taken via Brivolo.',
      'Understand the market rates to ensure you are not under-priced.',
    ],
  },
  {
    title: 'Advertise on Brivolo',
    lines: [
      'Increase your profile visibility with paid Advertisement.',
      'Pay only if student clicks on your profile',
    ],
    button: 'Setup your first Ad',
    open: () => openUrl('/course2/setUpSponsoredAd'),
  },
];

const NEXT_LEVELS: Record<string, ScoreAction> = {
  [TUTOR_TYPE.TUTOR_PARTNER]: {
    title: 'Apply for Top Tutor Partnership',
    lines: ['Top Tutor rank on the top.'],
    link: 'Check if you are Eligible.',
    open: () => openUrl('/provider/eligibleForTopTutor'),
  },
  [TUTOR_TYPE.NEW_TUTOR]: {
    title: 'Move up to Tutor Partner level',
    lines: [
      'Tutor Partnership gives you higher visibility as well as upto 300 free top-up coins every month.',
    ],
    link: 'Check if you are Eligible.',
    open: () => openUrl('/provider/eligibleForTutorPartner'),
  },
};

/** For providers who transact through the platform, in place of the server's factors. */
export function adviceFor(tutorType: string | null | undefined, isTopTutor: boolean | undefined) {
  const nextLevel = isTopTutor === false && NEXT_LEVELS[tutorType ?? ''];
  return nextLevel ? [...ADVICE, nextLevel] : ADVICE;
}
