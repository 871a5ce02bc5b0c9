import { StyleSheet } from 'react-native';
import { StepText } from '@/enquiry-detail';
import { VirtualCallPopup, type VirtualCallPopupProps, type VirtualNumberReply } from '@/messaging';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Fonts } from '@/theme';
import { LoadFrame, SectionCard } from '@/widgets';

type Props = VirtualCallPopupProps & { loadNumber: () => Promise<VirtualNumberReply> };

/** Takes the place of the details once a response has gone. The popup copies its number, so it waits for it. */
export function InlineCallPanel({ loadNumber, ...host }: Props) {
  const { status, message, data: reply, reload } = useLoaded(loadNumber);
  return (
    <SectionCard>
      {reply ? null : <StepText style={styles.sent}>Your Message has been sent!</StepText>}
      <LoadFrame status={status} message={message} onRetry={reload}>
        <VirtualCallPopup
          {...host}
          {...reply}
          virtualNumber={reply?.virtualNumber ?? host.virtualNumber}
          newEquiryPage
        />
      </LoadFrame>
    </SectionCard>
  );
}

const styles = StyleSheet.create({ sent: { fontFamily: Fonts.medium } });
