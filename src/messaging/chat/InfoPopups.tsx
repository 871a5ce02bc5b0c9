import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { layout, PopupCard, Text, TextBolder } from '@/widgets';
import { bubbleStyles } from '../bubble/bubbleStyles';
import { DayChip } from '../conversation/DayChip';

type PopupProps = { visible: boolean; onClose: () => void };

export function VirtualNumberExplanation(props: PopupProps) {
  return (
    <PopupCard {...props} title="How others see your number?">
      <Text variant="lead" style={styles.sentence}>
        Others will see a virtual number instead of the number you shared.
      </Text>
      <View style={styles.sample}>
        <DayChip day="Today" style={styles.day} />
        <View style={[bubbleStyles.bubble, bubbleStyles.incoming, bubbleStyles.line]}>
          <Icon name="phone-filled" size={16} color={Theme.SECONDARY_COLOR} />
          <TextBolder style={[bubbleStyles.text, styles.link]}> Click to call</TextBolder>
        </View>
        <TextBolder style={bubbleStyles.small}>4:26 pm</TextBolder>
      </View>
      <TextBolder variant="note" tone="muted" style={layout.centred}>
        Sharing of phone numbers is not allowed.
      </TextBolder>
      <TextBolder variant="note" tone="muted" style={layout.centred}>
        That's why whenever you share a number, it will be converted to a virtual number.
      </TextBolder>
    </PopupCard>
  );
}

export function WhatsAppOptOutNotice(props: PopupProps) {
  return (
    <PopupCard {...props} label="WhatsApp" buttons={[{ label: 'Ok, Got it!', onPress: props.onClose }]}>
      <Text variant="lead" style={styles.sentence}>
        This message can not be sent on Whatsapp as the student has opted out of receiving WhatsApp messages.
      </Text>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  sentence: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  sample: {
    alignItems: 'flex-start',
    marginVertical: 12,
    paddingHorizontal: 12,
    paddingBottom: 8,
    borderRadius: 12,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  day: { alignSelf: 'stretch' },
  link: { color: Theme.SECONDARY_COLOR },
});
