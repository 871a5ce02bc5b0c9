import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CourseProgressRing } from '@/live';
import { Theme } from '@/theme';
import { LinkText, layout, TextBolder } from '@/widgets';
import { rowStyles } from './rowStyles';

type Props = {
  title: string | undefined;
  progress: number | undefined;
  link?: { label: string; onPress: () => void };
  /** Says the progress in words. */
  children: ReactNode;
};

/** The head of the Schedule and Content tabs. */
export function ProgressHeader({ title, progress, link, children }: Props) {
  return (
    <View style={[rowStyles.line, rowStyles.short, link && styles.withLink]}>
      <View style={[layout.fill, styles.words]}>
        <TextBolder variant="subtitle">{title}</TextBolder>
        {children}
        {link ? <LinkText onPress={link.onPress}>{link.label}</LinkText> : null}
      </View>
      <CourseProgressRing progress={progress} />
    </View>
  );
}

const styles = StyleSheet.create({
  withLink: { paddingTop: Theme.SPACE_SMALL, paddingBottom: 0 },
  words: { alignItems: 'flex-start' },
});
