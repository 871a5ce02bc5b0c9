import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, Text, TextBolder } from '@/widgets';

type Props = {
  course: string | null | undefined;
  /** Short texts that describe a demo. */
  attributes?: string[];
  day: string | undefined;
  /** The time line, such as the start and the length. */
  times: (string | false | undefined)[];
  /** Stands at the end of the time line. */
  children?: ReactNode;
};

/** What a class is, and when. */
export function ClassFacts({ course, attributes = [], day, times, children }: Props) {
  return (
    <View style={layout.lines}>
      {course ? <TextBolder variant="headline">{course}</TextBolder> : null}
      {attributes.length > 0 ? <DottedLine texts={attributes} tone="muted" /> : null}
      <Text variant="lead">{day}</Text>
      <DottedLine texts={times}>{children}</DottedLine>
    </View>
  );
}

type DottedLineProps = { texts: Props['times']; tone?: 'muted'; children?: ReactNode };

function DottedLine({ texts, tone, children }: DottedLineProps) {
  return (
    <View style={layout.wrappingRow}>
      {texts.filter(Boolean).map((text, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change places
        <Fragment key={place}>
          {place > 0 ? <View style={styles.dot} /> : null}
          <Text variant={tone ? 'note' : 'lead'} tone={tone}>
            {text}
          </Text>
        </Fragment>
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Theme.LIGHT_TXT_COLOR },
});
