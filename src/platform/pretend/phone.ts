import { INSTALL_STATUS } from '../common/installStatus';
import type { PhoneOs } from '../device';
import type { PickedFile } from '../files/pickTypes';
import type { CallAnswer } from '../messages/calls';
import { displayNotification, type LocalNotification } from '../messages/notifications';
import type { PushData, PushMessage } from '../messages/push';
import type { SharedItem } from '../outside/sharedItems';
import { cancelUpdate, pressBack } from './backPress';
import { hasPage } from './browserStorage';
import {
  changePhone,
  changeSettings,
  phoneMemory,
  phoneSignals,
  phoneState,
  record,
  rememberedId,
  resetPhone,
} from './phoneState';

type PushArrival = { pressed?: boolean; background?: boolean };

/** The phone that a browser pretends to be. The panel, `window.phone` and the unit tests all play this one. */
export const phone = {
  /** What the app asked of the phone since it started, oldest first. */
  log: () => phoneState().log,

  back: pressBack,

  /** Android or iPhone. A change starts the app's screens afresh. */
  os(os?: PhoneOs): PhoneOs {
    if (os) changeSettings({ os });
    return phoneState().os;
  },

  /** Permissions, and what is installed and on offer. Remembered across restarts. */
  set: changeSettings,

  /** Tells the app that the keyboard has come up or gone. Nothing is drawn for it. */
  keyboard(isKeyboardShown: boolean) {
    changePhone({ isKeyboardShown });
  },

  openLink(url: string) {
    phoneSignals.link.send(url);
  },

  /** Starts the app anew, as a press on `link` would if one is given. */
  restart(link?: string) {
    if (link) phoneMemory.set('launchLink', link);
    if (hasPage) location.reload();
  },

  push: (data: PushData, how?: PushArrival) => phone.receive({ data }, how),

  receive(message: PushMessage, { pressed = false, background = false }: PushArrival = {}) {
    const { data = {}, notification } = message;
    const isAway = background || phoneState().isInBackground || phoneState().isAppClosed;
    const arrival = isAway ? phoneSignals.backgroundPush : phoneSignals.foregroundPush;
    record('received a push', arrival.isHeard() ? '' : '(the app does not listen)', message);
    changePhone({ pressedPush: pressed ? data : undefined });
    if (isAway && notification?.title)
      void displayNotification({ ...notification, data } as LocalNotification);
    arrival.send(message);
    if (pressed) phone.pressNotification(data);
  },

  /** Starts the app anew, as a press on that push's notification would. */
  startFromPush(launchPush: PushData) {
    changeSettings({ launchPush });
    phone.restart();
  },

  pressNotification(data: PushData) {
    changePhone({ notification: undefined, isInBackground: false });
    if (phoneState().isAppClosed) phone.startFromPush(data);
    else phoneSignals.notificationPress.send(data);
  },

  refreshPushToken() {
    phoneMemory.remove('pushToken');
    phoneSignals.pushToken.send(rememberedId('pushToken'));
  },

  ring(caller: string, about?: string, callId?: string) {
    record('rang', caller);
    changePhone({ call: { caller, about, callId } });
  },

  answerCall(answer: CallAnswer['answer'], callId = phoneState().call?.callId) {
    const note = phoneSignals.callAnswer.isHeard() ? '' : '(the app does not listen)';
    record(`${answer.toLowerCase()} the call`, note);
    if (answer !== 'OPENED') changePhone({ call: undefined });
    phoneSignals.callAnswer.send({ answer, callId });
  },

  share(items: SharedItem[]) {
    changePhone({ sharedItems: items });
    phoneSignals.itemsShared.send();
  },

  /** What the next picker hands over, without a dialog. Unit tests have no other way to pick. */
  willPick(nextPick: PickedFile[]) {
    changePhone({ nextPick });
  },

  /** Presses a button of the crop frame, the payment sheet or the meeting room. */
  answerSheet(label: string) {
    const { sheet } = phoneState();
    if (!sheet?.answers.includes(label)) throw new Error(`No open sheet offers "${label}"`);
    sheet.answer(label);
  },

  calendarEvents: () => phoneState().calendarEvents,

  /** As the provider would in the phone's calendar app. */
  deleteCalendarEvent(id: string) {
    changeSettings({ calendarEvents: phone.calendarEvents().filter((event) => event.id !== id) });
  },

  /** Leaves the app, and comes back after that time. */
  async background(milliseconds = 0) {
    changePhone({ isInBackground: true });
    await new Promise((resolve) => setTimeout(resolve, milliseconds));
    changePhone({ isInBackground: false });
  },

  /** Ends the store's update dialog as the user would. */
  answerUpdate(outcome: 'downloaded' | 'cancelled') {
    if (outcome === 'cancelled') return cancelUpdate();
    const kind = phoneState().offeredUpdate;
    changePhone({ offeredUpdate: undefined });
    if (kind === 'immediate') {
      // The store installs an immediate update by itself and starts the new version.
      changeSettings({ storeHasUpdate: false });
      phone.restart();
    } else phoneSignals.updateStatus.send({ status: INSTALL_STATUS.DOWNLOADED });
  },

  /** A new phone: default settings, an empty log. */
  reset: resetPhone,
};
