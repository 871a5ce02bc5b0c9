import { INSTALL_STATUS } from '../common/installStatus';
import { changePhone, phoneSignals, phoneState, record } from './phoneState';

/** The app's listeners, newest first. */
export const backHandlers: { handle: () => boolean }[] = [];

/** As on Android, the press goes to whatever lies on top: an alert, a web page, a dialog, a screen. */
export function pressBack() {
  const { isAppClosed, alerts, offeredUpdate, sheet, closePage } = phoneState();
  if (isAppClosed) return;
  if (alerts.length > 0) closeAlert();
  else if (offeredUpdate) cancelUpdate();
  else if (sheet) sheet.answer(sheet.onBack);
  else if (closePage) closePage();
  else if (![...backHandlers].some(({ handle }) => handle())) closeApp();
}

export function closeAlert() {
  const [alert, ...waiting] = phoneState().alerts;
  changePhone({ alerts: waiting });
  alert?.button?.onPress?.();
}

export function cancelUpdate() {
  changePhone({ offeredUpdate: undefined });
  phoneSignals.updateResult.send(INSTALL_STATUS.CANCELLED);
}

export function closeApp() {
  record('closed the app');
  changePhone({ isAppClosed: true });
}

/** Turns the browser's Back button into the phone's. Once the app is closed, it leaves the page as usual. */
export function followBrowserBack() {
  const isInApp = () => history.state?.isInApp === true;
  const onHistoryMove = () => {
    if (isInApp()) return;
    if (phoneState().isAppClosed) return history.back();
    history.forward();
    pressBack();
  };

  if (!isInApp()) history.pushState({ isInApp: true }, '');
  window.addEventListener('popstate', onHistoryMove);
  return () => window.removeEventListener('popstate', onHistoryMove);
}
