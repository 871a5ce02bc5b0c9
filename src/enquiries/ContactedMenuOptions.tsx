import { ContactedMenuConstants } from '@/services/constants/EnquiryConstants';
import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import { type MenuOption, OptionsMenu } from '@/widgets';
import type { EnquiryListItem } from './api';

/** A list row or an enquiry page's header. */
export type MenuEnquiry = Pick<
  EnquiryListItem,
  'enqId' | 'name' | 'enquiryType' | 'isArchive' | 'isFree' | 'isJob' | 'isReportInaccurate'
>;

type Props = {
  enquiryItem: MenuEnquiry;
  fromTransactionTutor?: boolean;
  updateStateOnBack?: UpdateStateOnBack;
  reportInaccurateAction?: () => void;
  toggleNotInterested?: () => void;
  unArchiveAction?: () => void;
};

const { START_CLASSES, REPORT_INVALID, ARCHIVE, UNARCHIVE } = ContactedMenuConstants;

const LOOKS = {
  [START_CLASSES]: { label: 'Convert to Student', icon: 'user' },
  [REPORT_INVALID]: { label: 'Report an Issue', icon: 'flag' },
  [ARCHIVE]: { label: 'Archive', icon: 'archive' },
  [UNARCHIVE]: { label: 'Unarchive', icon: 'unarchive' },
} as const;

/** The three dots of a contacted or archived enquiry. An option whose action the host lacks is left out. */
export function ContactedMenuOptions({
  enquiryItem,
  fromTransactionTutor,
  updateStateOnBack,
  ...host
}: Props) {
  const { isFree, isJob, isReportInaccurate, isArchive } = enquiryItem;
  const convert = () => navigate('EnquiryConvertedOrNotPage', { enquiryItem, updateStateOnBack });

  const actions = [
    [START_CLASSES, !fromTransactionTutor && convert],
    [REPORT_INVALID, !(isFree || isJob || isReportInaccurate || isArchive) && host.reportInaccurateAction],
    isArchive ? ([UNARCHIVE, host.unArchiveAction] as const) : ([ARCHIVE, host.toggleNotInterested] as const),
  ] as const;
  const options = actions.flatMap(([value, onPress]): MenuOption[] =>
    onPress ? [{ ...LOOKS[value], onPress }] : [],
  );

  return <OptionsMenu label="Enquiry options" options={options} />;
}
