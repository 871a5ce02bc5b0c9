import { TextBolder } from '@/widgets';
import { useCountdown } from '@/widgets/countdown/useCountdown';

/** Minutes and seconds inside a sentence, counted down from `until` seconds. */
export function OfferCountdown({ until }: { until: number }) {
  const left = useCountdown(until);
  return (
    <TextBolder role="timer" variant="caption">
      {`${Math.floor(left / 60)} min, ${String(left % 60).padStart(2, '0')} sec`}
    </TextBolder>
  );
}
