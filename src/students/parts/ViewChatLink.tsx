import { navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { IconLink } from '@/widgets';

export function ViewChatLink({ liveClassId }: { liveClassId: Id | undefined }) {
  if (liveClassId === undefined) return null;
  return (
    <IconLink isLow icon="message1" onPress={() => navigate('RecordingsChat', { id: liveClassId })}>
      View Chat
    </IconLink>
  );
}
