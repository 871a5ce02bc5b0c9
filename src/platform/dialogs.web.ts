import type { AlertButton } from './dialogs';
import { changePhone, phoneState, record } from './pretend/phoneState';

export function showAlert(title: string, message?: string, button?: AlertButton) {
  record('alerted', [title, message].filter(Boolean).join(': '));
  changePhone({ alerts: [...phoneState().alerts, { title, message, button }] });
}

export function toast(text: string) {
  record('toasted', text);
  changePhone({ toast: { text } });
}
