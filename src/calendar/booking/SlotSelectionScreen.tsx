import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { LoadFrame, layout, PersonAvatar, Text, TextBolder } from '@/widgets';
import { loadNeedDetails } from './api';
import { BookingConfirmation } from './BookingConfirmation';
import { DemoSlotPicker } from './DemoSlotPicker';
import type { SelectedSlot } from './slotFit';

/** Books a demo with the student of an enquiry, or moves the one that is booked. */
export function SlotSelectionScreen({ params }: ScreenProps<'SlotSelectionScreen'>) {
  const { enquiryId, enquiryHeader = {}, sessionId, isReschedule = false } = params;
  const name = enquiryHeader.name ?? '';
  useHeader({
    title: isReschedule ? `Reschedule demo class with ${name}` : `Schedule demo class with ${name}`,
  });
  const { data: need, status, message, reload } = useLoaded(() => loadNeedDetails(enquiryId));
  const [slot, setSlot] = useState<SelectedSlot>();
  const [openedAt] = useState(clock.now);

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <View style={styles.student}>
        <PersonAvatar name={need?.name} imageUrl={need?.seekerImageUrl} stamp={openedAt} size={50} />
        <View style={layout.fill}>
          <TextBolder variant="subtitle" numberOfLines={1}>
            {need?.name}
          </TextBolder>
          <Text variant="note" tone="muted" numberOfLines={1}>
            {need?.topic}
          </Text>
          <Text variant="note" tone="muted">
            Online Class
          </Text>
        </View>
      </View>
      {slot ? (
        <BookingConfirmation slot={slot} demo={{ ...params, enquiryId, enquiryHeader }} />
      ) : (
        <DemoSlotPicker
          enquiryId={enquiryId}
          sessionId={sessionId}
          seekerMemberId={enquiryHeader.seekerMemberId}
          isReschedule={isReschedule}
          topicId={need?.topicId}
          onBookSlotPressed={({ selectedSlot }) => setSlot(selectedSlot)}
        />
      )}
    </LoadFrame>
  );
}

const styles = StyleSheet.create({
  student: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
});
