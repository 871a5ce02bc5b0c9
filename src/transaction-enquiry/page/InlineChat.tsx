import { StyleSheet, View, type ViewProps } from 'react-native';
import { type ChatOpenParams, EmbeddedChat } from '@/messaging';
import { DialogFields, useDialogFields } from '@/platform/common/halfTyped';
import { Theme } from '@/theme';

type Props = Pick<ViewProps, 'onLayout'> & { params: ChatOpenParams; onClose: () => void };

/** Takes the place of the details while the provider who works through a list replies to the student. */
export function InlineChat({ onLayout, ...chat }: Props) {
  const fields = useDialogFields();
  return (
    <View style={styles.chat} onLayout={onLayout}>
      <DialogFields value={fields}>
        <EmbeddedChat {...chat} />
      </DialogFields>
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
