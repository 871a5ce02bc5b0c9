import { loadCode, loadedCode } from '@/services/codeOnDemand';
import { useLoaded } from '@/services/hooks/useLoaded';
import { NO_ANSWER } from '@/services/network/RequestError';
import { LoadFrame } from '@/widgets';
import type { ChatOpenParams } from '../routes';

export type EmbeddedChatProps = { params: ChatOpenParams; onClose: () => void };

const loadChat = () => import('./NewMessageScreen');

/** The chat inside another page, with a close icon in the place of its header. It fills its parent. */
export function EmbeddedChat(props: EmbeddedChatProps) {
  const { status, data: chat = loadedCode(loadChat), reload } = useLoaded(() => loadCode(loadChat));
  if (chat) return <chat.ChatInPage {...props} />;
  const wayOut = { label: 'Close', onPress: props.onClose };
  return <LoadFrame status={status} message={NO_ANSWER} onRetry={reload} wayOut={wayOut} />;
}
