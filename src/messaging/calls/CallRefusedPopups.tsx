import { PopupCard, Text } from '@/widgets';
import { callStyles } from './callStyles';

type PopupProps = { visible: boolean; onClose: () => void };

export type RefusedContact = 'phone calls' | 'WhatsApp message';

export function CallHiddenPopup(props: PopupProps) {
  return (
    <PopupCard
      {...props}
      closeIcon
      title="Call the following number"
      buttons={[{ label: 'Done', outlined: true, onPress: props.onClose }]}
    >
      <Text style={callStyles.title}>Hidden</Text>
    </PopupCard>
  );
}

/** The enquiry pages name a `subject` and point to a Brivolo message; a chat, being one, gives none. */
export function CallsNotAllowedPopup({ subject, ...props }: PopupProps & { subject?: RefusedContact }) {
  const way = subject ? 'a Brivolo message' : 'a message';
  return (
    <PopupCard {...props} label="Calls not allowed">
      <Text style={callStyles.sentence}>
        {`The User does not want to receive ${subject ?? 'phone calls'}. You can contact this enquiry only via ${way}.`}
      </Text>
    </PopupCard>
  );
}
