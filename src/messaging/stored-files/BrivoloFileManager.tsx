import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { formatDate } from '@/services/dates/DateUtils';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { usePagedList } from '@/services/paging/usePagedList';
import { Icon, Theme } from '@/theme';
import { EmptyState, layout, RemoteImage, Text, TextBolder, TopBar, Touchable, WhiteButton } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { loadStoredFiles, type StoredFile } from './api';
import { ChoicePopover } from './ChoicePopover';
import { ChosenBar } from './ChosenBar';

const ORDERS = [
  { label: 'Sort By Date', value: '' },
  { label: 'Sort By Name', value: 'name' },
];
const idOf = ({ id }: StoredFile) => id;

/** Picks, for a chat, files that the marketplace already keeps. */
export function BrivoloFileManager({ params }: ScreenProps<'BrivoloFileManager'>) {
  const close = useCloseScreen();
  const [sort, setSort] = useState('');
  const [chosen, setChosen] = useState<StoredFile[]>([]);
  useTyping(chosen.map(({ id }) => id).join());
  const load = useCallback(async () => ({ rows: await loadStoredFiles(sort), isLast: true }), [sort]);
  const list = usePagedList(load, idOf);

  const isChosen = (file: StoredFile) => chosen.some(({ id }) => id === file.id);
  const toggle = (file: StoredFile) =>
    setChosen(isChosen(file) ? chosen.filter(({ id }) => id !== file.id) : [...chosen, file]);

  function goOn() {
    params.sendExistingAttachment?.(chosen, 'BRIVOLO_FILE');
    close();
  }

  return (
    <View style={layout.screen}>
      <TopBar
        title="Brivolo Files"
        onBack={close}
        right={<ChoicePopover icon="sort" label="Sort" choices={ORDERS} value={sort} onChoose={setSort} />}
      />
      <View style={layout.fill}>
        <PagedListView
          list={list}
          empty={<EmptyState icon="file" title="No files found" />}
          renderItem={({ item }) => (
            <FileRow file={item} isChosen={isChosen(item)} onPress={() => toggle(item)} />
          )}
        />
        <ChosenBar
          isEmpty={chosen.length === 0}
          summary={chosen.length > 1 ? `${chosen.length} Files` : (chosen[0]?.fileName ?? '')}
        >
          <WhiteButton onPress={goOn}>Next</WhiteButton>
        </ChosenBar>
      </View>
    </View>
  );
}

function FileRow({ file, isChosen, onPress }: { file: StoredFile; isChosen: boolean; onPress: () => void }) {
  const name = file.fileName ?? '';
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChosen}
      feedback="highlight"
      style={styles.row}
      onPress={onPress}
    >
      {isChosen ? (
        <View style={[styles.icon, styles.badge]}>
          <Icon name="check" size={18} color={Theme.WHITE_COLOR} />
        </View>
      ) : (
        <RemoteImage source={file.iconurl} resizeMode="contain" style={styles.icon} />
      )}
      <View style={layout.fill}>
        <TextBolder variant="body">
          {name.length > 35 ? `${name.slice(0, 30)}...${name.slice(-5)}` : name}
        </TextBolder>
        <Text variant="caption" tone="faint">
          {[file.size, formatDate(file.date, 'DD MMM YYYY')].filter(Boolean).join('  •  ')}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  icon: { width: 30, height: 30 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
});
