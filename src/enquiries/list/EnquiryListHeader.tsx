import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { formatDate } from '@/services/dates/DateUtils';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { LinkText, NoticeStrip, Text, TextBolder, Touchable } from '@/widgets';
import type { AccountFlags, DeactivationDetails } from '../api';
import { LevelLink } from './LevelLink';

/** "NewEquiry", so spelt, heads the lists of the newer dashboard. */
export type HeaderTab = 'All' | 'New' | 'Contacted' | 'Starred' | 'NewEquiry';
export type ViewedOption = 'All' | 'Not viewed';

type SwitchProps = {
  selectedOptionForEnquiry?: ViewedOption;
  onOptionChange?: (option: ViewedOption) => void;
};
type Props = SwitchProps &
  Pick<AccountFlags, 'isAccountDeactivated' | 'deactivationDetails'> & { tab: HeaderTab };

/** The strip above the rows. It sends no request. */
export const EnquiryListHeader = memo(function EnquiryListHeader({
  tab,
  isAccountDeactivated,
  deactivationDetails,
  ...viewed
}: Props) {
  const counts = useStoreField('enquiryCountsObject');
  const { tutorType } = useAccount();

  if (tab === 'NewEquiry') {
    const isAtTheTop = tutorType === 'ASSURED' || tutorType === TUTOR_TYPE.SUPER_TUTOR;
    return (
      <>
        {isAccountDeactivated && !isAtTheTop ? <DeactivationBanner details={deactivationDetails} /> : null}
        <View style={styles.strip}>
          <ViewedSwitch {...viewed} />
          <LevelLink tutorType={tutorType} counts={counts} />
        </View>
      </>
    );
  }

  const hasTotals = tab === 'All' || tab === 'New';
  if (!hasTotals && tutorType !== TUTOR_TYPE.TUTOR_PARTNER) return null;
  const { data } = counts;
  const [total, unread] = tab === 'All' ? [data.TOTALALL, data.ALL] : [data.TOTALNEW, data.NEW];
  return (
    <View style={[styles.strip, styles.columns]}>
      {hasTotals && (
        <View style={styles.column}>
          <TextBolder variant="caption">{`${total ?? UNKNOWN} Total`}</TextBolder>
          <Text variant="caption" style={styles.quiet}>{`${unread ?? UNKNOWN} Unread`}</Text>
        </View>
      )}
      {data.showReducedCoinsEnq ? <ReducedCoinsLink enqCount={data.reducedCoinsEnqCount ?? 0} /> : null}
      <View style={[styles.level, (hasTotals || data.showReducedCoinsEnq) && styles.atEnd]}>
        <LevelLink hasBar tutorType={tutorType} counts={counts} />
      </View>
    </View>
  );
});

const UNKNOWN = '–';

function ReducedCoinsLink({ enqCount }: { enqCount: number }) {
  return (
    <Touchable role="link" onPress={() => navigate('ReducedEnquiryList', { enqCount })} style={styles.column}>
      <TextBolder variant="caption" style={styles.blue}>
        Reduced Coins
      </TextBolder>
      <Text
        variant="caption"
        style={styles.quiet}
      >{`${enqCount} ${enqCount === 1 ? 'Enquiry' : 'Enquiries'}`}</Text>
    </Touchable>
  );
}

/** The switch in a strip of its own. */
export function ViewedStrip(props: SwitchProps) {
  return (
    <View style={styles.strip}>
      <ViewedSwitch {...props} />
    </View>
  );
}

function ViewedSwitch({ selectedOptionForEnquiry: selected = 'All', onOptionChange }: SwitchProps) {
  const option = (value: ViewedOption, label: string) => (
    <Touchable
      role="radio"
      aria-checked={value === selected}
      style={styles.option}
      onPress={() => onOptionChange?.(value)}
    >
      <TextBolder variant="caption" style={value === selected ? styles.blue : styles.quiet}>
        {label}
      </TextBolder>
    </Touchable>
  );
  return (
    <View role="radiogroup" aria-label="Enquiries shown" style={styles.switch}>
      {option('All', 'All')}
      <View style={styles.divider} />
      {option('Not viewed', 'Not Viewed')}
    </View>
  );
}

function DeactivationBanner({ details }: { details: DeactivationDetails | null | undefined }) {
  const isTemporary = details?.deactivationType?.name === 'TEMP';
  const day = formatDate(details?.nextReactivationDate, 'Do MMM YY');
  const text = [
    `Your account has been ${isTemporary ? 'Temporarily' : 'Permanently'} Deactivated`,
    day && `until ${day}`,
    'because of certain violations of Terms of Use.',
    isTemporary ? 'To Activate your account again,' : 'To learn more,',
  ];
  return (
    <NoticeStrip kind="account" bold closable style={styles.notice}>
      {`${text.filter(Boolean).join(' ')} `}
      <LinkText inline onPress={() => void openUrl('/provider/activateYourAccount')}>
        click here
      </LinkText>
    </NoticeStrip>
  );
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: Theme.SPACE_MEDIUM, marginBottom: Theme.SPACE_MEDIUM },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
  columns: { columnGap: 20, paddingVertical: 8 },
  // The level's title takes a second line before the columns touch; with large letters it goes under them.
  level: { flexGrow: 1, flexShrink: 1, flexBasis: 100, flexDirection: 'row' },
  atEnd: { justifyContent: 'flex-end' },
  column: { minHeight: 44, justifyContent: 'center' },
  quiet: { color: Theme.MEDIUM_TXT_COLOR },
  blue: { color: Theme.SECONDARY_COLOR },
  switch: { flexDirection: 'row', alignItems: 'center' },
  option: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
  divider: { width: 1, height: 16, backgroundColor: Theme.BORDER_COLOR },
});
