import { StyleSheet, View, type ViewProps } from 'react-native';
import { type ChatOpenParams, EmbeddedChat } from '@/messaging';
import { Theme } from '@/theme';

type Props = Pick<ViewProps, 'onLayout'> & { params: ChatOpenParams; onClose: () => void };

/** Takes the place of the details while the provider who works through a list replies to the student. */
export function InlineChat({ onLayout, ...chat }: Props) {
  return (
    <View style={styles.chat} onLayout={onLayout}>
      <EmbeddedChat {...chat} />
    </View>
  );
}

const styles = StyleSheet.create({
  chat: {
    height: 480,
    marginBottom: Theme.SPACE_MEDIUM,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
});
