import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Text } from '@/widgets';
import { NameLine } from './studentLines';

type Props = { name: string | undefined; course: string | undefined; isClosed?: boolean };

/** The middle of the top bar of a student's or a group's page. Empty until that has loaded. */
export function PageTitle({ name, course, isClosed }: Props) {
  if (name === undefined) return null;
  return (
    <View style={styles.title}>
      <NameLine isHeading name={name} isClosed={isClosed} />
      <Text numberOfLines={1} variant="caption" tone="muted">
        {course}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ title: { paddingVertical: Theme.SPACE_SMALL } });
