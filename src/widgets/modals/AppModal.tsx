import { ConfirmationHost } from './confirm';
import { type AppModalProps, ModalLayer } from './ModalLayer';

export type { AppModalProps };

/**
 * The base of every dialog, sheet and pop-up. Its contents exist only while it shows; the snackbar and
 * the question of `confirm` appear above it. A modal opens over the one that it is written in; beside
 * another it waits until that has closed.
 */
export function AppModal(props: AppModalProps) {
  return <ModalLayer {...props} hosts={<ConfirmationHost />} />;
}
