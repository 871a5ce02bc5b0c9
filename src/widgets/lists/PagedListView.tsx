import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { CellInReadingOrder } from '@/platform/accessibility/readingOrder';
import { Refresh } from '@/platform/controls/Refresh';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { PagedListHandle } from '@/services/paging/usePagedList';
import { Theme, veil } from '@/theme';
import { layout } from '../layout';
import { LoadFrame } from '../status/LoadFrame';
import { Spinner } from '../status/Spinner';
import { LinkText } from '../text/LinkText';
import { Text } from '../text/Text';

type PagedListViewProps<Row, Extra> = Omit<FlashListProps<Row>, 'data' | 'ListEmptyComponent'> & {
  list: PagedListHandle<Row, Extra>;
  /** Some of the list's rows only, where a switch hides the others. */
  rows?: Row[];
  /** Shown only once the server has said that there is nothing. */
  empty: ReactElement | null;
  /** Under the last row, once the list has ended. */
  end?: ReactElement | null;
  /** How much of its foot something lies over. Whatever ends the list can be scrolled out from under it. */
  covered?: number;
  ref?: Ref<FlashListRef<Row> | null>;
};

/**
 * A windowed list over `usePagedList`, with pull to refresh and a way on after every failure. A row's views go on to
 * other rows: key each part that has a state of its own, such as a menu, by the row's id. A key on the whole row would
 * draw every one anew.
 */
export function PagedListView<Row, Extra>({
  list,
  rows = list.rows,
  empty,
  end,
  covered = 0,
  ref,
  onScroll,
  ...props
}: PagedListViewProps<Row, Extra>) {
  const { idOf, firstPage, nextPage, isOutdated, edition, message } = list;
  // Rows of an earlier filter may stand, faded, until the new ones come, but never in their place.
  const hasLoaded = list.hasLoaded && !(isOutdated && (firstPage === 'failed' || rows.length === 0));
  const shown = hasLoaded ? rows : NO_ROWS;
  const view = useRef<FlashListRef<Row>>(null);
  useImperativeHandle<FlashListRef<Row> | null, FlashListRef<Row> | null>(ref, () => view.current, []);
  useEffect(() => {
    if (edition > 0) view.current?.scrollToOffset({ offset: 0, animated: false });
  }, [edition]);
  const keyOf = useCallback((row: Row) => String(idOf(row)), [idOf]);
  const followScroll = useStableCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
    list.setScrolled(event.nativeEvent.contentOffset.y > 0);
    onScroll?.(event);
  });

  const footer =
    nextPage === 'loading' ? (
      <Spinner size={24} style={styles.more} />
    ) : nextPage === 'failed' ? (
      <RetryLine text={`More could not be loaded. ${message}`} onRetry={list.loadMore} />
    ) : nextPage === 'ended' ? (
      end
    ) : null;

  return (
    <View style={layout.fill}>
      {hasLoaded && firstPage === 'failed' && (
        <RetryLine text={`This list could not be refreshed. ${message}`} onRetry={list.refresh} />
      )}
      <FlashList
        ref={view}
        data={shown}
        keyExtractor={keyOf}
        CellRendererComponent={CellInReadingOrder}
        refreshControl={<Refresh refreshing={firstPage === 'refreshing'} onRefresh={list.refresh} />}
        onScroll={followScroll}
        onEndReached={list.loadMore}
        onEndReachedThreshold={1}
        maintainVisibleContentPosition={list.isScrolled ? STAY : SHOW_NEW_ROWS}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={shown.length === 0 ? styles.filled : undefined}
        ListEmptyComponent={
          hasLoaded ? (
            empty
          ) : (
            <LoadFrame
              status={firstPage === 'failed' ? 'failed' : 'loading'}
              message={message}
              onRetry={list.reload}
            />
          )
        }
        ListFooterComponent={
          hasLoaded ? (
            <>
              {footer}
              <View style={{ height: covered }} />
            </>
          ) : null
        }
        {...props}
      />
      {hasLoaded && isOutdated && <Spinner size={30} bgColor={veil(0.6)} style={styles.veil} />}
    </View>
  );
}

function RetryLine({ text, onRetry }: { text: string; onRetry: () => void }) {
  return (
    <View style={styles.retry}>
      <Text role="alert" variant="body" tone="muted" style={layout.fill}>
        {text}
      </Text>
      <LinkText onPress={onRetry}>Try again</LinkText>
    </View>
  );
}

const NO_ROWS: never[] = [];

/** Rows that come in above those on screen push nothing away; only at the top are they to be seen. */
const STAY = { disabled: false };
const SHOW_NEW_ROWS = { disabled: true };

const styles = StyleSheet.create({
  filled: { flexGrow: 1 },
  veil: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  more: { paddingVertical: 20 },
  retry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_SMALL,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
