import { type MouseEvent, type ReactNode, useEffect } from 'react';
import { createPortal } from 'react-dom';
import { isMeantFor } from '../common/touches';
import { closeAlert } from './backPress';
import { phone } from './phone';
import { changePhone, usePhoneState } from './phoneState';

/** What the phone itself draws over the app. The styles are in public/index.html. */
export function PhoneOverlays() {
  return createPortal(
    <div className="phone-overlays" onClickCapture={stopDoubleTap}>
      <ForeignSheet />
      <OtherAppBanner />
      <Toast />
      <StoreUpdate />
      <SystemAlert />
      <RingingCall />
      <HomeScreen />
      <NotificationBanner />
    </div>,
    document.body,
  );
}

/** One that began on the app, whose button has just opened a sheet here. */
function stopDoubleTap(event: MouseEvent) {
  if (event.pageX && !isMeantFor('phone', { repeats: true })) event.stopPropagation();
}

function ForeignSheet() {
  const sheet = usePhoneState((state) => state.sheet);
  if (!sheet) return null;
  return (
    <div className="phone-scrim">
      <div className="phone-sheet" role="dialog" aria-label={sheet.title}>
        <strong>{sheet.title}</strong>
        {sheet.lines?.map((line) => (
          <p key={line}>{line}</p>
        ))}
        {sheet.body}
        <footer>
          {sheet.answers.map((label) => (
            <button key={label} type="button" onClick={() => sheet.answer(label)}>
              {label}
            </button>
          ))}
        </footer>
      </div>
    </div>
  );
}

function NotificationBanner() {
  const notification = usePhoneState((state) => state.notification);
  useGoneAfter(8000, 'notification', notification);
  const isRinging = usePhoneState((state) => state.call !== undefined);
  if (!notification || isRinging) return null;
  return (
    <button type="button" className="phone-banner" onClick={() => phone.pressNotification(notification.data)}>
      <strong>{notification.title}</strong>
      {notification.body}
    </button>
  );
}

function OtherAppBanner() {
  const handedOver = usePhoneState((state) => state.handedOver);
  useGoneAfter(3000, 'handedOver', handedOver);
  if (!handedOver) return null;
  return (
    <output className="phone-banner">
      <strong>{handedOver.app}</strong>
      {handedOver.subject}
    </output>
  );
}

function Toast() {
  const toast = usePhoneState((state) => state.toast);
  useGoneAfter(2000, 'toast', toast);
  return toast ? <output className="phone-toast">{toast.text}</output> : null;
}

function SystemAlert() {
  const [alert] = usePhoneState((state) => state.alerts);
  if (!alert) return null;
  return (
    <Dialog title={alert.title} message={alert.message}>
      <button type="button" onClick={closeAlert}>
        {alert.button?.text ?? 'OK'}
      </button>
    </Dialog>
  );
}

function StoreUpdate() {
  const kind = usePhoneState((state) => state.offeredUpdate);
  if (!kind) return null;
  const message =
    kind === 'immediate'
      ? 'To use this app, download the latest version.'
      : 'You can keep using the app while the new version downloads.';
  return (
    <Dialog title="Update available" message={message}>
      <button type="button" onClick={() => phone.answerUpdate('cancelled')}>
        No thanks
      </button>
      <button type="button" onClick={() => phone.answerUpdate('downloaded')}>
        Update
      </button>
    </Dialog>
  );
}

function RingingCall() {
  const call = usePhoneState((state) => state.call);
  if (!call) return null;
  return (
    <div className="phone-banner" role="alertdialog" aria-label="Incoming call">
      <strong>{call.caller}</strong>
      {call.about || 'Incoming call'}
      <div className="phone-call-answers">
        <button type="button" onClick={() => phone.answerCall('DECLINED')}>
          Decline
        </button>
        <button type="button" onClick={() => phone.answerCall('ACCEPTED')}>
          Accept
        </button>
      </div>
    </div>
  );
}

function HomeScreen() {
  const isAppClosed = usePhoneState((state) => state.isAppClosed);
  const isInBackground = usePhoneState((state) => state.isInBackground);
  if (!isAppClosed && !isInBackground) return null;
  return (
    <div className="phone-home">
      <p>{isAppClosed ? 'The app is closed' : 'The app is in the background'}</p>
      {isAppClosed && (
        <button type="button" onClick={() => phone.restart()}>
          Open Brivolo
        </button>
      )}
    </div>
  );
}

function Dialog({ title, message, children }: { title: string; message?: string; children: ReactNode }) {
  return (
    <div className="phone-scrim">
      <div className="phone-dialog" role="alertdialog" aria-label={title || message}>
        {title && <strong>{title}</strong>}
        {message && <p>{message}</p>}
        <footer>{children}</footer>
      </div>
    </div>
  );
}

function useGoneAfter(
  milliseconds: number,
  name: 'toast' | 'notification' | 'handedOver',
  shown: object | undefined,
) {
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => changePhone({ [name]: undefined }), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, name, shown]);
}
