import { useState } from 'react';
import { loadSessionEvent, type SessionEvent } from '@/classes';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { LinkText, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { type ClassActivityItem, cancelClass } from './api';
import { dayText, timeText } from './classRules';

export function CancelClassLink({ item }: { item: ClassActivityItem }) {
  // Asked for at each press: the class may have been moved, or others invited, since the last one.
  const [details, setDetails] = useState<SessionEvent>();
  const [ask, isAsking] = useSubmitOnce(async () => setDetails(await loadSessionEvent(item.sessionId)));
  const [cancel, isCancelling] = useSubmitOnce(async (shown: SessionEvent) => {
    await cancelClass(item.sessionId, shown);
    setDetails(undefined);
  });

  return (
    <>
      <LinkText onPress={ask} disabled={isAsking}>
        Cancel
      </LinkText>
      {details ? (
        <PopupCard
          visible
          closeIcon
          placement="bottom"
          title={`Cancel ${dayText(item)} class`}
          buttons={[{ label: 'Yes, Cancel', onPress: () => cancel(details), isSubmitting: isCancelling }]}
          onClose={() => setDetails(undefined)}
        >
          <TextBolder style={layout.centred}>
            {[details.startTime, details.endTime].map(timeText).filter(Boolean).join(' - ')}
          </TextBolder>
          <Text variant="body" tone="muted" style={layout.centred}>
            Are you sure you want to cancel this class? Students will be notified of this change.
          </Text>
        </PopupCard>
      ) : null}
    </>
  );
}
