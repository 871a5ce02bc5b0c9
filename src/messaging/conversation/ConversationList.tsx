import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useMemo, useRef } from 'react';
import { type RefreshControlProps, ScrollView, StyleSheet, View } from 'react-native';
import { CellInReadingOrder } from '@/platform/accessibility/readingOrder';
import { noteUnseen } from '@/platform/common/touches';
import { accountDate } from '@/services/dates/accountClock';
import { useToday } from '@/services/dates/useToday';
import { Theme } from '@/theme';
import { LinkText, LoadFrame, layout, Spinner, Text } from '@/widgets';
import type { MessageHost } from '../bubble/MessageHost';
import { MessageItem } from '../bubble/MessageItem';
import { type ConversationRow, conversationRows } from './conversationRows';
import { DayChip } from './DayChip';
import type { ShownConversation } from './useConversation';
import { useReadingPlace } from './useReadingPlace';

type ConversationListProps = {
  conversation: ShownConversation;
  /** Memoise it: every bubble is drawn again when it changes. */
  host: MessageHost;
  /** Stands above the oldest message. */
  header: ReactElement | null;
  emptyText: string;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** Told how far the reader has scrolled back from the newest message. */
  onScrollBack?: (distance: number) => void;
};

/** The messages by day, the newest at the bottom. Unsent ones show even when the server cannot be reached. */
export function ConversationList({ emptyText, ...props }: ConversationListProps) {
  const { messages, unsent, older, status, failure, reload, restarts } = props.conversation;
  const today = useToday(accountDate);
  const rows = useMemo(
    () => conversationRows([...messages].reverse().concat(unsent), older === 'ended', today),
    [messages, unsent, older, today],
  );

  // A failed text waits for the first page, which may show that it has arrived after all.
  const shownUnsent = unsent.filter((text) => status === 'failed' || text.isSending || !text.isMessageFailed);
  if (status !== 'ready' && messages.length + shownUnsent.length === 0) {
    return <LoadFrame status={status} message={failure} onRetry={reload} />;
  }
  if (rows.length === 0 && older === 'ended') {
    return (
      <ScrollView
        contentContainerStyle={styles.emptyPage}
        keyboardShouldPersistTaps="handled"
        refreshControl={props.refreshControl}
      >
        <View style={styles.header}>{props.header}</View>
        <View style={styles.empty}>
          <Text variant="lead" style={styles.emptyText}>
            {emptyText}
          </Text>
        </View>
      </ScrollView>
    );
  }
  return <Rows key={`${status === 'ready'} ${restarts}`} rows={rows} {...props} />;
}

function Rows({
  rows,
  conversation,
  host,
  header,
  refreshControl,
  onScrollBack,
}: Omit<ConversationListProps, 'emptyText'> & { rows: ConversationRow[] }) {
  const list = useRef<FlashListRef<ConversationRow>>(null);
  const { topDay, listProps } = useReadingPlace(list, rows, conversation, onScrollBack);
  useEffect(noteUnseen, []);

  const drawRow = useCallback<ListRenderItem<ConversationRow>>(
    // Keyed, so that a recycled row hands no open menu or playing recording to the next message.
    ({ item: { key, day, message } }) =>
      message ? <MessageItem key={key} item={message} {...host} /> : <DayChip day={day} />,
    [host],
  );

  return (
    <View style={layout.fill}>
      <FlashList
        ref={list}
        testID="conversation"
        data={rows}
        keyExtractor={keyOfRow}
        getItemType={typeOfRow}
        renderItem={drawRow}
        CellRendererComponent={CellInReadingOrder}
        maintainVisibleContentPosition={FROM_THE_BOTTOM}
        // Android asks for it where the chat stands inside a page that scrolls.
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        ListHeaderComponent={
          <View style={styles.header}>
            {header}
            <OlderMessages {...conversation} />
          </View>
        }
        {...listProps}
      />
      {topDay ? (
        <View aria-hidden testID="day-in-view" style={styles.stuckChip}>
          <DayChip day={topDay} />
        </View>
      ) : null}
    </View>
  );
}

/** Always as high as with a link in it: the list does not make up for a header that grows. */
function OlderMessages({ status, older, reload, loadOlder }: ShownConversation) {
  return (
    <View style={styles.older}>
      {status === 'loading' || older === 'loading' ? (
        <Spinner />
      ) : status === 'failed' || older === 'failed' ? (
        <>
          <Text role="alert" variant="note" tone="muted" style={styles.olderText}>
            Earlier messages could not be loaded.
          </Text>
          <LinkText onPress={status === 'failed' ? reload : loadOlder}>Try again</LinkText>
        </>
      ) : null}
    </View>
  );
}

const FROM_THE_BOTTOM = { startRenderingFromBottom: true };
const keyOfRow = ({ key }: ConversationRow) => key;
const typeOfRow = ({ message }: ConversationRow) => message?.type ?? 'day';

const styles = StyleSheet.create({
  header: { paddingHorizontal: 12, paddingTop: 12 },
  older: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  olderText: { flexShrink: 1, lineHeight: 22 },
  emptyPage: { flexGrow: 1 },
  empty: { flexGrow: 1, justifyContent: 'center', padding: 32 },
  emptyText: { marginBottom: Theme.SPACE_SMALL, color: Theme.LIGHT_TXT_COLOR, textAlign: 'center' },
  stuckChip: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
