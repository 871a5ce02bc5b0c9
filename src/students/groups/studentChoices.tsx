import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { layout, PersonAvatar, Text, Touchable } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import type { GroupCandidateItem } from './api';

type Props = { student: GroupCandidateItem; random: number };

/** The ticked students, in the order of their ticks. They stay ticked when a search leaves them out. */
export function useTicks() {
  const [ticked, setTicked] = useState<GroupCandidateItem[]>([]);
  const has = ({ id }: GroupCandidateItem) => ticked.some((each) => each.id === id);
  const toggle = (student: GroupCandidateItem) =>
    setTicked(has(student) ? ticked.filter(({ id }) => id !== student.id) : [...ticked, student]);
  return { ticked, ids: ticked.map(({ id }) => id), has, toggle };
}

export function StudentAvatar({ student, random, size }: Props & { size?: number }) {
  const { studentName, imageUrl } = student;
  return (
    <PersonAvatar
      name={studentName?.toUpperCase()}
      imageUrl={imageUrl}
      stamp={random}
      fallbackInitial="E"
      size={size}
    />
  );
}

type RowProps = Props & { ticks: ReturnType<typeof useTicks>; isInDialog?: boolean };

export function TickedRow({ student, random, ticks, isInDialog }: RowProps) {
  const isTicked = ticks.has(student);
  return (
    <Touchable
      role="checkbox"
      aria-checked={isTicked}
      feedback="highlight"
      onPress={() => ticks.toggle(student)}
      style={[rowStyles.line, rowStyles.short, isInDialog && styles.inDialog]}
    >
      {isTicked ? (
        <View style={styles.tick}>
          <Icon name="check" size={22} color={Theme.WHITE_COLOR} />
        </View>
      ) : (
        <StudentAvatar student={student} random={random} />
      )}
      <Text variant="lead" style={layout.fill}>
        {student.studentName}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  inDialog: { paddingHorizontal: 0 },
  tick: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.PRIMARY_COLOR,
  },
});
