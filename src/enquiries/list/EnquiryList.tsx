import { memo, useCallback, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { clock } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { navigate } from '@/services/navigation/NavigationService';
import { useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import { Icon, Theme } from '@/theme';
import { EmptyState, type EmptyStateProps, LinkText, TextBolder, Touchable } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import type { EnquiryListItem } from '../api';
import { EnquiryCard } from '../card/EnquiryCard';
import { closedCountOf } from '../counts';
import { clearFilter } from '../filter/appliedFilter';
import { AccountWatch } from './AccountWatch';
import { EnquiryListHeader } from './EnquiryListHeader';
import type { ListSettings } from './listSettings';
import { useEnquiryList } from './useEnquiryList';

export type EnquiryListProps = {
  settings: ListSettings;
  isNewHome?: boolean;
  scrollY?: Animated.Value;
  /** The first page has arrived or failed. */
  onSettled?: () => void;
};

/** Any tab of enquiries; `settings` say which. */
export const EnquiryList = memo(function EnquiryList({
  settings,
  isNewHome,
  scrollY,
  onSettled,
}: EnquiryListProps) {
  const { list, operations } = useEnquiryList(settings);
  const { providerType, isInternationalTutor } = useAccount();
  const [random, setRandom] = useState(clock.now);

  const hasSettled = list.hasLoaded || list.firstPage === 'failed';
  useEffect(() => {
    if (hasSettled) onSettled?.();
  }, [hasSettled, onSettled]);

  const handleRefresh = useStableCallback(() => {
    store.dispatch(StoreActions.refreshCoins());
    store.dispatch(StoreActions.refreshEnquiryTabs());
    setRandom(clock.now());
    return list.refresh();
  });

  const renderItem = useCallback(
    ({ item }: { item: EnquiryListItem }) => (
      <EnquiryCard
        item={item}
        variant={settings.card}
        providerType={providerType}
        isInternationalTutor={isInternationalTutor}
        random={random}
        {...operations}
      />
    ),
    [settings, providerType, isInternationalTutor, random, operations],
  );

  const onScroll = useMemo(
    () =>
      scrollY &&
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false }),
    [scrollY],
  );

  const { isFollowUp, header: tab } = settings;
  const header = useMemo(
    () => (isFollowUp && isNewHome ? null : <EnquiryListHeader tab={tab} />),
    [isFollowUp, isNewHome, tab],
  );

  return (
    <>
      <PagedListView
        testID={`enquiries-${settings.type}`}
        list={{ ...list, refresh: handleRefresh }}
        renderItem={renderItem}
        onScroll={onScroll}
        ListHeaderComponent={header}
        empty={isFollowUp && !isNewHome ? null : <NoEnquiries {...settings.empty} />}
        end={settings.linksToClosed ? <ClosedEnquiriesLink /> : null}
      />
      {settings.mindsAccount && <AccountWatch flags={list.extra} />}
    </>
  );
});

function NoEnquiries(words: EmptyStateProps) {
  const isFiltered = useStoreField('filterCount') > 0;
  return (
    <EmptyState {...words}>
      {isFiltered && <LinkText onPress={clearFilter}>Clear Filter</LinkText>}
    </EmptyState>
  );
}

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
        style={styles.closedText}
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
  closedText: { flex: 1 },
});
