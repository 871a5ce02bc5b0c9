import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Text, TextBolder } from '@/widgets';

/** What a page is about, at its top. Edge to edge, with a line under it. */
export function PageHeading({ title, text }: { title: string; text?: string }) {
  return (
    <View style={styles.heading}>
      <TextBolder role="heading" variant="title">
        {title}
      </TextBolder>
      {text ? (
        <Text variant="body" tone="muted">
          {text}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    gap: Theme.SPACE_SMALL,
    padding: Theme.SPACE_XLARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
});
