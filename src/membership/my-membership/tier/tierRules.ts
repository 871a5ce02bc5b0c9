import { DateUtils, parseDate } from '@/services/dates/DateUtils';
import { CLASSIC_BENEFITS } from '../../chooser/tierTexts';
import type { Benefit } from '../../routes';
import type { MembershipPage } from '../api';

const RENEWAL_DAYS = 366;

/** The window counts both ways from the tier's last day. */
export function isInRenewalWindow({ lastActiveTierSubsEndDate }: MembershipPage, today: Date) {
  const end = parseDate(lastActiveTierSubsEndDate?.split('T')[0], 'YYYY-MM-DD');
  return DateUtils.getDifferenceInDays(end, today) < RENEWAL_DAYS;
}

const { coins, alerts, calls, score, recommended, phoneNumber, ads, download } = CLASSIC_BENEFITS;

export const FIRST_TIER_BENEFITS = [coins, alerts, calls, score, recommended, phoneNumber, ads];

/** What a higher tier adds. One with a `line` is also named on the card. */
export function higherTierBenefits(page: MembershipPage): (Benefit & { line?: string })[] {
  const isSilver = page.presentTier === 'SILVER';
  const lineAsHeading = (heading: string, description: string) => ({ heading, description, line: heading });
  const hired = 'Getting direct calls and messages from students increases your chances of getting hired.';
  const directCalls = page.toShowFreeForCallAndMessageBenfit
    ? lineAsHeading(
        'Get free Direct Calls & Messages from Students',
        `${hired} Coins will be deducted for every call and message you receive.`,
      )
    : lineAsHeading(
        'Get Direct Calls & Messages from Students',
        `${hired} For Platinum members, no coins are deducted for them.`,
      );
  const higherScore = {
    line: score.heading,
    heading: 'Get Higher Vel Score for rankings',
    description: score.description.replace('20%', '40%'),
  };
  return [
    ...(isSilver && page.isUnderCallsAndMessagesScheme ? [directCalls] : []),
    ...(isSilver ? [higherScore] : []),
    { ...recommended, heading: 'Get Suggested to Students', line: 'Get suggested to Students' },
    lineAsHeading('Choice to display phone number on Profile page', phoneNumber.description),
    lineAsHeading(ads.heading, ads.description),
    ...(page.isCoinDeductionPerEnquiryTieredSub
      ? [lineAsHeading('get Free Enquiry', 'Get Free Enquiry.')]
      : []),
    download,
  ];
}
