import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { clock } from '@/services/clock';
import { accountDate } from '@/services/dates/accountClock';
import { useToday } from '@/services/dates/useToday';
import { useSearch } from '@/services/hooks/useSearch';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { RequestError } from '@/services/network/RequestError';
import { useNews } from '@/services/news';
import { usePagedList } from '@/services/paging/usePagedList';
import { Pictures } from '@/theme';
import { BackButton, EmptyState, layout, SpinnerWithLabel } from '@/widgets';
import { DashboardHeaderTitle } from '@/widgets/header/DashboardHeaderBar';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { loadMatchingThreads, loadThreads, type MessageThread } from '../api';
import { openThread } from './openThread';
import { SearchHeader } from './SearchHeader';
import { ThreadRow } from './ThreadRow';

const PAGE_SIZE = 20;
const SEARCH_DELAY = 300;

export function NewMessageListScreen() {
  return <ThreadsPage onBack={useCloseScreen()} />;
}

/** The "Messages" tab: every conversation, the latest first. */
export function NewMessageList() {
  return <ThreadsPage />;
}

function ThreadsPage({ onBack }: { onBack?: () => void }) {
  const [pictureStamp] = useState(clock.now);
  const { query, round, isTyping, header } = useSearch(SEARCH_DELAY);

  return (
    <View style={layout.screen}>
      <SearchHeader {...header}>
        {onBack ? <BackButton onPress={onBack} /> : null}
        <DashboardHeaderTitle title="Messages" />
      </SearchHeader>
      {isTyping ? (
        <SpinnerWithLabel />
      ) : (
        <Threads key={round} query={query} pictureStamp={pictureStamp} loadsMore={!header.isOpen} />
      )}
    </View>
  );
}

type ThreadsProps = { query: string; pictureStamp: number; loadsMore: boolean };

function Threads({ query, pictureStamp, loadsMore }: ThreadsProps) {
  const load = useCallback(
    ({ offset }: { offset: number }) => (query ? loadMatches(query) : loadPage(offset)),
    [query],
  );
  const list = useNews(usePagedList(load, idOf));

  const open = useStableCallback((thread: MessageThread) => {
    list.changeRow(idOf(thread), (row) => ({ ...row, unreadMessageCount: 0 }));
    openThread(thread);
  });

  const today = useToday(accountDate);
  const drawRow = useCallback(
    ({ item }: { item: MessageThread }) => (
      <ThreadRow thread={item} query={query} pictureStamp={pictureStamp} today={today} onOpen={open} />
    ),
    [query, pictureStamp, today, open],
  );

  return (
    <PagedListView
      list={list}
      renderItem={drawRow}
      onEndReached={loadsMore ? list.loadMore : undefined}
      empty={
        <EmptyState
          picture={Pictures.empty_white_box}
          text={query ? `No conversation matches "${query}".` : 'You have not received any Messages yet.'}
        />
      }
    />
  );
}

async function loadPage(offset: number) {
  const { messageList, totalCount } = await loadThreads(offset, PAGE_SIZE);
  if (!messageList && totalCount !== 0) throw new RequestError('unusable', 'The reply holds no threads');
  const sent = messageList?.sentCount ?? 0;
  const isLast = totalCount === undefined ? sent < PAGE_SIZE : sent === 0 || offset + sent >= totalCount;
  return { rows: [...(messageList ?? [])], isLast };
}

const loadMatches = async (query: string) => ({ rows: await loadMatchingThreads(query), isLast: true });

/** A student who is found by name may have no thread yet, or share one with a brother or sister. */
const idOf = ({ messageThreadId, batchId, seekerMemberId, attendeeId }: MessageThread) =>
  `${messageThreadId} ${batchId} ${seekerMemberId} ${attendeeId}`;
