import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSearch } from '@/services/hooks/useSearch';
import { navigate } from '@/services/navigation/NavigationService';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { countText } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { BulletList, Button, EmptyState, layout, PersonAvatar, Text, TextBolder, Touchable } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { ListBar, ListBarButton } from '../parts/ListBar';
import { rowStyles } from '../parts/rowStyles';
import { namesSummary } from '../parts/studentTexts';
import { type GroupItem, loadGroups } from './api';
import { useWholeList } from './useWholeList';

const BENEFITS = [
  'You can Schedule a class with the entire group.',
  'You can send messages and share files with the entire group.',
];

export function GroupsTab() {
  const { query, header } = useSearch();
  const load = useCallback(async () => (await loadGroups(query)).batchList ?? [], [query]);
  const list = useNews(useWholeList(load));
  useOnReturn(list.reload);

  const add = () => navigate('GroupCreate');

  return (
    <>
      {list.rows.length > 0 || header.isOpen ? (
        <ListBar count={countText(list.rows.length, 'Group')} search={header} placeholder="Enter group name">
          <ListBarButton icon="plus" label="Add" onPress={add} />
        </ListBar>
      ) : null}
      <PagedListView
        testID="groups"
        list={list}
        renderItem={({ item }) => (
          <GroupRow group={item} onPress={() => navigate('GroupDetails', { batchId: item.id })} />
        )}
        empty={query ? null : <NoGroups onAdd={add} />}
      />
    </>
  );
}

function GroupRow({ group, onPress }: { group: GroupItem; onPress: () => void }) {
  return (
    <Touchable role="link" feedback="highlight" onPress={onPress} style={[rowStyles.line, rowStyles.short]}>
      <PersonAvatar isBatch imageUrl={group.batchColour} />
      <View style={layout.fill}>
        <TextBolder numberOfLines={1} variant="subtitle">
          {group.batchName}
        </TextBolder>
        <Text variant="note" tone="muted">
          {namesSummary(group.studentNames)}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />
    </Touchable>
  );
}

function NoGroups({ onAdd }: { onAdd: () => void }) {
  return (
    <EmptyState icon="group" title="No Groups Created">
      <Button onPress={onAdd}>Add Group</Button>
      <View style={styles.benefits}>
        <TextBolder variant="body">A Group is a collection of Students. The benefits are:</TextBolder>
        <BulletList tone="muted" lines={BENEFITS} />
      </View>
    </EmptyState>
  );
}

const styles = StyleSheet.create({ benefits: { gap: Theme.SPACE_SMALL, marginTop: Theme.SPACE_XLARGE } });
