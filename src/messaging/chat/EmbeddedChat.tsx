import { onDemand } from '@/widgets/status/onDemand';
import type { ChatOpenParams } from '../routes';

export type EmbeddedChatProps = { params: ChatOpenParams; onClose: () => void };

/** The chat inside another page, with a close icon in the place of its header. It fills its parent. */
export const EmbeddedChat = onDemand<EmbeddedChatProps>(() =>
  import('./NewMessageScreen').then((m) => m.ChatInPage),
);
