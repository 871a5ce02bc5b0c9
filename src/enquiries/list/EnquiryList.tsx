import { memo, useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import { useStoreField } from '@/services/store/hooks';
import { Icon, Theme } from '@/theme';
import { EmptyState, layout, TextBolder, Touchable } from '@/widgets';
import { closedCountOf } from '../counts';
import { Banners } from '../notices/Banners';
import { classicBannersOf } from '../notices/bannerRules';
import { useWarningBars } from '../notices/useWarningBars';
import type { TabListProps } from '../tabs/ListTabs';
import { AccountWatch } from './AccountWatch';
import { EnquiryListHeader } from './EnquiryListHeader';
import { EnquiryRows } from './EnquiryRows';
import type { ClassicTab } from './listSettings';
import { useEnquiryList } from './useEnquiryList';

/** The tabs All, New, Contacted and Starred; `settings` say which. */
export const EnquiryList = memo(function EnquiryList({
  settings,
  params,
  onSettled,
}: TabListProps & { settings: ClassicTab }) {
  const { isFollowUp, mindsAccount, header: tab } = settings;
  const isNewHome = params?.toShowNewDashboard2;
  const { isTransactionTutor } = useAccount();
  const bars = useWarningBars(mindsAccount === true);
  const enquiries = useEnquiryList(settings);
  const { list } = enquiries;

  const hasSettled = list.hasLoaded || list.firstPage === 'failed';
  useEffect(() => {
    if (hasSettled) onSettled?.();
  }, [hasSettled, onSettled]);

  const header = useMemo(
    () => (
      <>
        <Banners names={classicBannersOf(bars, isTransactionTutor)} />
        {isFollowUp && isNewHome ? null : <EnquiryListHeader tab={tab} />}
      </>
    ),
    [bars, isTransactionTutor, isFollowUp, isNewHome, tab],
  );

  return (
    <>
      <EnquiryRows
        enquiries={enquiries}
        header={header}
        empty={isFollowUp && !isNewHome ? null : <EmptyState {...settings.empty} />}
        end={settings.linksToClosed ? <ClosedEnquiriesLink /> : null}
      />
      {mindsAccount && <AccountWatch flags={list.extra} checksUser />}
    </>
  );
});

function ClosedEnquiriesLink() {
  const enqCount = closedCountOf(useStoreField('enquiryCountsObject'));
  return (
    <Touchable
      role="link"
      feedback="highlight"
      onPress={() => navigate('ArchivedEnquiryPage', { showClosedEnq: true, enqCount })}
      style={styles.closed}
    >
      <TextBolder
        variant="body"
        tone="muted"
        style={layout.fill}
      >{`Closed Enquiries (${enqCount ?? 0})`}</TextBolder>
      <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  closed: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -1,
    paddingHorizontal: Theme.SPACE_XLARGE,
    borderTopWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
});
