import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { Text, type TextProps } from '@/widgets';

/** A sentence above the rows. */
export function ListIntroduction({ tone = 'muted', children }: Pick<TextProps, 'tone' | 'children'>) {
  return (
    <Text variant="note" tone={tone} style={introductionStyles.band}>
      {children}
    </Text>
  );
}

export const introductionStyles = StyleSheet.create({
  band: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
});
