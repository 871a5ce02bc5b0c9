import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextBolder } from '@/widgets';

type NoticeBoxProps = { picture: ReactNode; title: string; style: StyleProp<ViewStyle>; children: ReactNode };

export function NoticeBox({ picture, title, style, children }: NoticeBoxProps) {
  return (
    <View style={[styles.box, style]}>
      {picture}
      <View style={styles.texts}>
        <TextBolder variant="body" style={styles.title}>
          {title}
        </TextBolder>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 10, padding: 12, borderRadius: 12 },
  texts: { flex: 1, gap: 3 },
  title: { lineHeight: 20 },
});
