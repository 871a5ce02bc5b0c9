import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { Outbox } from './Outbox';
import type { Sending } from './sending';

/** Hears what becomes of each while the screen is in front. Otherwise the outbox itself tells of failures. */
export function useOutcomes(outbox: Outbox, hear: (sending: Sending) => void) {
  const tell = useStableCallback(hear);
  useFocusEffect(useCallback(() => outbox.outcomes.listen(tell), [outbox, tell]));
}
