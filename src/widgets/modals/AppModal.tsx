import { ConfirmationHost } from './confirm';
import { type AppModalProps, ModalLayer } from './ModalLayer';

export type { AppModalProps };

/**
 * The base of every dialog, sheet and pop-up. Its contents exist only while it shows; the snackbar and
 * the question of `confirm` appear above it. An iPhone shows a second modal only from inside the first.
 */
export function AppModal(props: AppModalProps) {
  return <ModalLayer {...props} hosts={<ConfirmationHost />} />;
}
