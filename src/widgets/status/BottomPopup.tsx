import { StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { BorderButton } from '../buttons/buttons';
import { IconButton } from '../buttons/IconButton';
import { Text } from '../text/Text';

type BottomPopupProps = {
  numberOfDayLeft?: number | string;
  /** The last day, as the server words it. */
  date?: string;
  onClosePressed?: () => void;
  onVerifyIdPress?: () => void;
};

/** Reminds a provider, under an enquiry list, that the identity document is still to be verified. */
export function BottomPopup({ numberOfDayLeft, date, onClosePressed, onVerifyIdPress }: BottomPopupProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Text style={styles.daysLeft}>
          {numberOfDayLeft}
          {' days left to verify ID. '}
          <Text variant="subtitle" style={styles.consequence}>
            {"You won't be able to respond to enquiry without ID verification after "}
            {date}
            {'  '}
          </Text>
        </Text>
        <IconButton icon="close" label="Close" size={20} onPress={onClosePressed} />
      </View>
      <BorderButton label="Verify ID Now" onPress={onVerifyIdPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    boxShadow: Shadows.raised,
    alignSelf: 'stretch',
    gap: 8,
    paddingBottom: 14,
    backgroundColor: Theme.WHITE_COLOR,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: 16, paddingTop: 2 },
  daysLeft: { flex: 1, marginTop: 11, color: Theme.RED_TEXT },
  consequence: { marginBottom: Theme.SPACE_SMALL },
});
