import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Text, TextBolder } from '@/widgets';
import { PlayDisc } from '../bubble/PlayDisc';
import type { ChosenRecording } from './api';

export function RecordingFacts({
  recording,
  children,
}: {
  recording: ChosenRecording;
  children?: ReactNode;
}) {
  const { title, datedDay, isDemo, numberOfStudents = 0, totalStudents = 0, startTime, endTime } = recording;
  const lines = [
    datedDay,
    isDemo ? `${numberOfStudents} of ${totalStudents} students` : recording.studentNamelist,
    [startTime, endTime].filter(Boolean).join('-'),
  ];
  return (
    <View style={styles.facts}>
      <PlayDisc />
      <View style={styles.texts}>
        <TextBolder variant="lead">{title}</TextBolder>
        {lines.filter(Boolean).map((line) => (
          <Text key={line} numberOfLines={2} variant="note" tone="muted">
            {line}
          </Text>
        ))}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { flex: 1, flexDirection: 'row', gap: Theme.SPACE_LARGE },
  texts: { flex: 1, alignItems: 'flex-start' },
});
