import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { REQUIRED_MARK, TextBolder } from '@/widgets';

type Props = { title: string | undefined; isValid: boolean; ref?: Ref<View>; children: ReactNode };

/** Something that must be answered, under a title that turns red when it has not been. */
export function QuestionBlock({ title = '', isValid, ref, children }: Props) {
  return (
    <View ref={ref} role="group" aria-label={title} aria-invalid={!isValid} style={styles.block}>
      <TextBolder variant="lead" tone={isValid ? undefined : 'error'}>
        {title}
        {REQUIRED_MARK}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Theme.SPACE_MEDIUM } });
