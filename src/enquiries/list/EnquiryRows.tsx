import { type ReactElement, useCallback, useMemo } from 'react';
import { Animated } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { PagedListView } from '@/widgets/lists/PagedListView';
import type { EnquiryListItem } from '../api';
import { type CardParts, EnquiryCard } from '../card/EnquiryCard';
import type { EnquiryListHandle } from './useEnquiryList';

/** Keep the card's parts steady: every card is drawn again when one changes. */
type Props = CardParts & {
  enquiries: EnquiryListHandle;
  /** Some of the rows only, where a switch hides the others. */
  rows?: EnquiryListItem[];
  header?: ReactElement | null;
  empty: ReactElement | null;
  end?: ReactElement | null;
  scrollY?: Animated.Value;
};

/** The cards of any enquiry list. */
export function EnquiryRows({ enquiries, header, scrollY, tagOf, cornerOf, ...view }: Props) {
  const { settings, list, operations, random, handleRefresh, reminderDialog } = enquiries;
  const { providerType, isInternationalTutor } = useAccount();

  const renderItem = useCallback(
    ({ item }: { item: EnquiryListItem }) => (
      <EnquiryCard
        item={item}
        variant={settings.card}
        providerType={providerType}
        isInternationalTutor={isInternationalTutor}
        random={random}
        tagOf={tagOf}
        cornerOf={cornerOf}
        {...operations}
      />
    ),
    [settings, providerType, isInternationalTutor, random, tagOf, cornerOf, operations],
  );

  const onScroll = useMemo(
    () =>
      scrollY &&
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false }),
    [scrollY],
  );

  return (
    <>
      <PagedListView
        testID={`enquiries-${settings.type}`}
        list={{ ...list, refresh: () => void handleRefresh() }}
        renderItem={renderItem}
        onScroll={onScroll}
        ListHeaderComponent={header}
        {...view}
      />
      {reminderDialog}
    </>
  );
}
