import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Refresh } from '@/platform/controls/Refresh';
import { useTimers } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { failedWith, failureText } from '@/services/network/RequestError';
import { tellNews } from '@/services/news';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import { LoadFrame, useSettling } from '@/widgets';
import { loadPendingAttendance, type PendingAttendanceItem, unsaveAttendance } from './api';
import { PendingAttendanceCard, titleOf } from './PendingAttendanceCard';

const UNDO_TIME = 7000;
const SCROLL_DELAY = 200;
const FIRST_CARDS = 10;

export function MarkAttendanceView({ params: { pendingItem } }: ScreenProps<'MarkAttendanceView'>) {
  useHeader({ title: 'Mark Class Attendance' });
  const loads = useRef(0);
  // The number of the load is part of each card's key, so that every card of a reloaded list asks afresh.
  const { data, status, message, reload, refresh, update } = useLoaded(
    async () => ({ cards: await loadPendingAttendance(), load: ++loads.current }),
    // Another class may be newer than the list.
    pendingItem?.sessionId,
  );
  const [pull, isPulled] = useSubmitOnce(refresh);
  const keyOf = ({ session_id }: PendingAttendanceItem) => `${data?.load} ${session_id}`;
  // A card that is scrolled far away is not drawn, and keeps nothing itself.
  const [openCards, setOpenCards] = useState<string[]>([]);
  const settling = useSettling(data && `${data.cards.length} ${openCards.length}`);
  const isWanted = ({ session_id }: PendingAttendanceItem) =>
    String(session_id) === String(pendingItem?.sessionId);
  const scrolling = useScrollTo(data?.cards.findIndex(isWanted) ?? -1, data?.load, pendingItem);

  function offerUndo(card: PendingAttendanceItem, text: string) {
    showSnackBarMessage('', text, undefined, UNDO_TIME, {
      text: 'Undo',
      textColor: Theme.WHITE_COLOR,
      about: titleOf(card),
      onPress: () => undo(card),
    });
  }

  async function undo(card: PendingAttendanceItem) {
    try {
      await unsaveAttendance(card.session_id);
      return await reload();
    } catch (error) {
      logFailure('Taking back an attendance failed', error);
      if (failedWith(error, 'sessionEnded')) return;
      offerUndo(card, failureText(error));
    }
    // It may be taken back all the same.
    tellNews();
  }

  const remove = (session: Id) =>
    update((before) => ({ ...before, cards: before.cards.filter((card) => card.session_id !== session) }));

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FlatList
        {...scrolling}
        data={data?.cards}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <PendingAttendanceCard
            item={item}
            isHighlighted={isWanted(item)}
            isOpen={openCards.includes(keyOf(item))}
            onOpen={() => setOpenCards((open) => [...open, keyOf(item)])}
            onMarked={() => offerUndo(item, 'Attendance Marked')}
            onRemove={() => remove(item.session_id)}
          />
        )}
        refreshControl={<Refresh refreshing={isPulled} onRefresh={pull} />}
        style={styles.list}
        contentContainerStyle={[styles.cards, settling]}
      />
    </LoadFrame>
  );
}

/** Brings a card to the middle after each load and whenever it is asked for, and not when the cards above it leave. */
function useScrollTo(index: number, load: unknown, wanted: unknown) {
  const ref = useRef<FlatList<PendingAttendanceItem>>(null);
  const timers = useTimers();
  const scroll = useStableCallback(() => {
    if (index >= 0) ref.current?.scrollToIndex({ index, viewPosition: 0.5 });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the occasions are what it waits for
  useEffect(() => timers.after(SCROLL_DELAY, scroll), [timers, scroll, load, wanted]);

  return {
    ref,
    // Where a card is can only be guessed until all above it have been drawn.
    initialNumToRender: Math.max(FIRST_CARDS, index + 1),
    onScrollToIndexFailed: () => void timers.after(SCROLL_DELAY, scroll),
  };
}

const styles = StyleSheet.create({
  list: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  cards: { padding: Theme.SPACE_LARGE, paddingBottom: 72, gap: Theme.SPACE_LARGE },
});
