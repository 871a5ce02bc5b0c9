import { type ReactNode, useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { clock } from '@/services/clock';
import { useSearch } from '@/services/hooks/useSearch';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { Icon, Theme } from '@/theme';
import { Button, EmptyState, layout, SearchBar, Text, Touchable, useSettling } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { type CandidateKeys, loadCandidates } from './api';
import { StudentAvatar, TickedRow, useTicks } from './studentChoices';
import { useWholeList } from './useWholeList';

type Props = CandidateKeys & {
  placeholder: string;
  confirmLabel: string;
  onConfirm: (attendees: Id[]) => Promise<unknown>;
  /** Above the search. */
  children?: ReactNode;
};

/** Fills its screen with the students of a course, to be searched and ticked. */
export function GroupStudentPicker({
  courseId,
  batchId,
  placeholder,
  confirmLabel,
  onConfirm,
  children,
}: Props) {
  const { query, header } = useSearch();
  const load = useCallback(() => loadCandidates({ courseId, batchId }, query), [courseId, batchId, query]);
  const list = useWholeList(load);
  const ticks = useTicks();
  useTyping(ticks.ids.join());
  const settling = useSettling(ticks.ticked);
  const hasTicks = ticks.ids.length > 0;
  const settlingList = useSettling(hasTicks);
  const [random] = useState(clock.now);
  const [confirm, isSaving] = useSubmitOnce(() => onConfirm(ticks.ids));

  return (
    <AboveKeyboard style={layout.screen}>
      {children ? <View style={styles.above}>{children}</View> : null}
      <SearchBar
        showSearchIcon
        showUndoIcon={false}
        autoFocus={false}
        placeholder={placeholder}
        onChangeText={header.onChangeText}
        containerStyle={styles.search}
      />
      {hasTicks ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={[styles.chips, settling]}
        >
          {ticks.ticked.map((student) => (
            <Touchable
              key={student.id}
              label={`Remove ${student.studentName ?? ''}`}
              onPress={() => ticks.toggle(student)}
              style={styles.chip}
            >
              <StudentAvatar student={student} random={random} size={28} />
              <Text variant="note">{student.studentName}</Text>
              <Icon name="close" size={16} color={Theme.MEDIUM_TXT_COLOR} />
            </Touchable>
          ))}
        </ScrollView>
      ) : null}
      <View style={[layout.fill, settlingList]}>
        <PagedListView
          list={list}
          renderItem={({ item }) => <TickedRow student={item} random={random} ticks={ticks} />}
          empty={<EmptyState icon="user" title="No Students." />}
        />
      </View>
      <View style={layout.foot}>
        <Button onPress={confirm} disabled={!hasTicks} isSubmitting={isSaving}>
          {confirmLabel}
        </Button>
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  above: { paddingHorizontal: Theme.SPACE_XLARGE, paddingTop: Theme.SPACE_MEDIUM },
  search: { marginHorizontal: Theme.SPACE_XLARGE, marginVertical: Theme.SPACE_MEDIUM },
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: Theme.SPACE_MEDIUM, paddingHorizontal: Theme.SPACE_XLARGE, paddingBottom: Theme.SPACE_SMALL },
  chip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: Theme.SPACE_MEDIUM,
    borderRadius: 22,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
