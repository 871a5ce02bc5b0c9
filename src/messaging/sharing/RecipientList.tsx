import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { isPresent } from '@/services/isEmpty';
import { usePagedList } from '@/services/paging/usePagedList';
import { Icon, Palette, Pictures, Theme } from '@/theme';
import { EmptyState, PersonAvatar, Text, Touchable } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { joined } from '../chat/chatRules';
import { FoundName } from '../threads/FoundName';
import { loadRecipients, type ShareRecipient } from './api';
import { rowIdOf } from './shareRules';

const PAGE_SIZE = 20;
/** The server leaves some rows out of a page, so a page is the last only below this. */
const SHORTEST_FULL_PAGE = 15;

type RecipientListProps = {
  query: string;
  loadsMore: boolean;
  chosen: ShareRecipient[];
  onChange: (chosen: ShareRecipient[]) => void;
};

export function RecipientList({ query, loadsMore, chosen, onChange }: RecipientListProps) {
  const [pictureStamp] = useState(clock.now);
  const load = useCallback(
    async ({ pageNumber }: { pageNumber: number }) => {
      const rows = await loadRecipients(
        query ? { searchText: query } : { offset: pageNumber, max: PAGE_SIZE },
      );
      return { rows: [...rows], isLast: query !== '' || rows.sentCount < SHORTEST_FULL_PAGE };
    },
    [query],
  );
  const list = usePagedList(load, rowIdOf);

  function drawRow({ item }: { item: ShareRecipient }) {
    const others = chosen.filter((row) => rowIdOf(row) !== rowIdOf(item));
    const isChosen = others.length < chosen.length;
    const isBatch = isPresent(item.batchId);
    return (
      <Touchable
        role="checkbox"
        aria-checked={isChosen}
        feedback="highlight"
        style={styles.row}
        onPress={() => onChange(isChosen ? others : [...chosen, item])}
      >
        <View>
          <PersonAvatar
            name={item.name}
            imageUrl={isBatch ? item.batchColour || item.colour : item.imageUrl}
            colorId={item.messageThreadId || item.attendeeId}
            isBatch={isBatch}
            stamp={pictureStamp}
          />
          {isChosen ? (
            <View style={styles.badge}>
              <Icon name="check" size={12} color={Theme.WHITE_COLOR} />
            </View>
          ) : null}
        </View>
        <View style={styles.texts}>
          <FoundName name={item.name ?? ''} query={query} />
          <Text numberOfLines={1} variant="caption" tone="faint">
            {joined(isBatch ? '' : 'Student', item.courseName)}
          </Text>
        </View>
      </Touchable>
    );
  }

  return (
    <PagedListView
      list={list}
      renderItem={drawRow}
      onEndReached={loadsMore ? list.loadMore : undefined}
      onEndReachedThreshold={0.5}
      empty={<EmptyState picture={Pictures.empty_white_box} title="No Students found." />}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingLeft: Theme.SPACE_XLARGE,
  },
  texts: {
    flex: 1,
    paddingVertical: 11,
    paddingRight: Theme.SPACE_XLARGE,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 2,
    borderWidth: 2,
    borderColor: Theme.WHITE_COLOR,
    borderRadius: 10,
    backgroundColor: Palette.chosen,
  },
});
