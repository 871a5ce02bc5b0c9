import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { Id } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { Button, DropDown, Labelled, LoadFrame, SearchBar } from '@/widgets';
import { fieldStyles } from '@/widgets/inputs/fieldLooks';
import { loadGroupsOfCourse } from './api';
import type { GroupChoice } from './newStudent';
import { PickerPage, PickerRow } from './PickerPage';

const NO_GROUP = 'No Group';

type Props = {
  /** Without a course there is nothing to choose from. */
  courseId: Id | undefined;
  group: GroupChoice | undefined;
  onChoose: (group: GroupChoice | undefined) => void;
  /** The field's label while it holds the name of a new group. */
  newGroupLabel: string;
  isValid: boolean;
};

/** A student's group: one of the course's, a new one, or none. */
export function GroupField(props: Props) {
  return <GroupOfCourse key={props.courseId} {...props} />;
}

function GroupOfCourse({ courseId, group, onChoose, newGroupLabel, isValid }: Props) {
  const groups = useLoaded(async () => (courseId === undefined ? undefined : loadGroupsOfCourse(courseId)));
  const [mode, setMode] = useState<'BATCH' | 'ADD_BATCH'>();
  const [newBatchName, setNewBatchName] = useState('');
  const isNew = group !== undefined && 'newBatchName' in group;
  const label = isNew ? newGroupLabel : 'Group';

  function choose(chosen: GroupChoice | undefined) {
    setMode(undefined);
    onChoose(chosen);
  }

  return (
    <Labelled label={label}>
      <DropDown
        aria-label={label}
        placeholder={isNew ? undefined : NO_GROUP}
        value={isNew ? group.newBatchName : group?.batchName}
        disabled={courseId === undefined}
        inputContainerStyle={!isValid && fieldStyles.invalid}
        onDropDownClick={() => setMode(isNew ? 'ADD_BATCH' : 'BATCH')}
      />
      <PickerPage
        visible={mode !== undefined}
        title={mode === 'ADD_BATCH' ? 'Add a New Group' : 'Select a Group'}
        onClose={() => setMode(undefined)}
      >
        {mode === 'ADD_BATCH' ? (
          <View style={styles.newGroup}>
            <SearchBar
              placeholder="Enter a Group Name"
              value={newBatchName}
              onChangeText={setNewBatchName}
              onUndoIconClick={() => setMode('BATCH')}
            />
            <Button onPress={() => choose({ newBatchName })}>Add Group</Button>
          </View>
        ) : (
          <LoadFrame status={groups.status} message={groups.message} onRetry={groups.reload}>
            <PickerRow onPress={() => choose(undefined)}>{NO_GROUP}</PickerRow>
            {groups.data?.map((each) => (
              <PickerRow key={each.id} onPress={() => choose(each)}>
                {each.batchName}
              </PickerRow>
            ))}
            {groups.data ? (
              <PickerRow tone="link" onPress={() => setMode('ADD_BATCH')}>
                Add Group
              </PickerRow>
            ) : null}
          </LoadFrame>
        )}
      </PickerPage>
    </Labelled>
  );
}

const styles = StyleSheet.create({ newGroup: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE } });
