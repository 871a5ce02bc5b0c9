import { Image, StyleSheet, View } from 'react-native';
import { Pictures } from '@/theme';
import { layout, Pill, Text, TextBolder } from '@/widgets';

type Props = { name: string | undefined; isUnlimited?: boolean; isClosed?: boolean; isPlain?: boolean };

export function StudentName({ name, isUnlimited, isClosed, isPlain }: Props) {
  const Name = isPlain ? Text : TextBolder;
  return (
    <View style={layout.wrappingRow}>
      <Name variant="body" style={styles.name}>
        {name}
      </Name>
      {isUnlimited ? (
        <Image source={Pictures.add_class_unlimited} aria-label="Unlimited" style={styles.badge} />
      ) : null}
      {isClosed ? <Pill small label="Closed Account" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1, maxWidth: '100%' },
  badge: { width: 18, height: 18 },
});
