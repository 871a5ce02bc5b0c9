import { useSyncExternalStore } from 'react';
import { createHeldSignal } from '../common/heldSignal';
import { createSignal } from '../common/signal';
import type { PhoneOs } from '../device';
import type { AlertButton } from '../dialogs';
import type { PickedFile } from '../files/pickTypes';
import type { CallAnswer, IncomingCall } from '../messages/calls';
import type { LocalNotification } from '../messages/notifications';
import type { PushData, PushMessage } from '../messages/push';
import type { SetUpFailure } from '../outside/meetingApp';
import type { NewPhoneEvent, PhoneCalendar } from '../outside/phoneCalendar';
import type { SharedItem } from '../outside/sharedItems';
import type { UpdateKind } from '../outside/storeUpdate';
import { browserStorage } from './browserStorage';
import type { OpenSheet } from './sheet';

/** One thing that the app asked of the phone, as in "dialled" "9876543210". */
type LogEntry = { number: number; action: string; subject: string; detail?: unknown };

/** What the phone remembers when the app restarts. */
export type PhoneSettings = {
  os: PhoneOs;
  androidApiLevel: number;
  /** What the next start of the app is for: "1" an accepted call, else the id of a live class. */
  autoLaunch: string;
  notificationsAllowed: boolean;
  storageAllowed: boolean;
  cameraAllowed: boolean;
  galleryAllowed: boolean;
  messengerInstalled: boolean;
  /** A tablet may have no app for either. */
  callsAndMails: boolean;
  storeHasUpdate: boolean;
  calendarAllowed: boolean;
  calendarAsked: boolean;
  /** Whether the video class is ready, has yet to be fetched, or how fetching it fails. */
  meetingSetUp: 'done' | 'due' | SetUpFailure;
  calendars: PhoneCalendar[];
  calendarEvents: (NewPhoneEvent & { id: string })[];
  /** The push whose notification the next start of the app is for. */
  launchPush: PushData | null;
};

type PhoneState = PhoneSettings & {
  log: LogEntry[];
  isInBackground: boolean;
  isAppClosed: boolean;
  isKeyboardShown: boolean;
  alerts: { title: string; message?: string; button?: AlertButton }[];
  toast?: { text: string };
  notification?: LocalNotification;
  /** The last push, if it was pressed at once: its banner is gone before the app has asked for it. */
  pressedPush?: PushData;
  /** What another app, such as the dialler, has just been given. */
  handedOver?: { app: string; subject: string };
  launchLink?: string;
  call?: IncomingCall;
  offeredUpdate?: UpdateKind;
  sharedItems: SharedItem[];
  nextPick?: PickedFile[];
  sheet?: OpenSheet;
  /** Set while the window that stands for the in-app browser is open. */
  closePage?: () => void;
};

const LOG_LENGTH = 500;
const DEFAULT_SETTINGS: PhoneSettings = {
  os: 'android',
  androidApiLevel: 35,
  autoLaunch: '',
  notificationsAllowed: true,
  storageAllowed: true,
  cameraAllowed: true,
  galleryAllowed: true,
  messengerInstalled: true,
  callsAndMails: true,
  storeHasUpdate: true,
  calendarAllowed: true,
  calendarAsked: false,
  meetingSetUp: 'done',
  calendars: [],
  calendarEvents: [],
  launchPush: null,
};

/** The phone's own memory: emptying the app's store leaves it alone. */
export const phoneMemory = browserStorage('phone:');

/** What the phone tells the app. The browser forms listen, `phone` sends. */
export const phoneSignals = {
  link: createSignal<string>(),
  itemsShared: createSignal(),
  foregroundPush: createSignal<PushMessage>(),
  backgroundPush: createSignal<PushMessage>(),
  pushToken: createSignal<string>(),
  notificationPress: createHeldSignal<PushData>(),
  callAnswer: createHeldSignal<CallAnswer>(),
  updateStatus: createSignal<{ status: number }>(),
  updateResult: createSignal<number>(),
};

const changes = createSignal();
let state = startingState();

export const phoneState = () => state;
export const onPhoneChange = changes.listen;

export function usePhoneState<Value>(pick: (state: PhoneState) => Value): Value {
  return useSyncExternalStore(onPhoneChange, () => pick(state));
}

export function changePhone(change: Partial<PhoneState>) {
  state = { ...state, ...change };
  changes.send();
}

export function changeSettings(change: Partial<PhoneSettings>) {
  phoneMemory.set('settings', JSON.stringify({ ...storedSettings(), ...change }));
  changePhone(change);
}

export function record(action: string, subject = '', detail?: unknown) {
  const number = (state.log.at(-1)?.number ?? 0) + 1;
  changePhone({ log: [...state.log.slice(1 - LOG_LENGTH), { number, action, subject, detail }] });
}

export function resetPhone() {
  phoneMemory.clear();
  state = startingState();
  changes.send();
}

/** A value that the phone makes up when it is first asked for, and then keeps. */
export function rememberedId(name: string) {
  const id = phoneMemory.get(name) ?? `browser-${Math.random().toString(36).slice(2, 12)}`;
  phoneMemory.set(name, id);
  return id;
}

function startingState(): PhoneState {
  return {
    ...DEFAULT_SETTINGS,
    ...storedSettings(),
    log: [],
    isInBackground: false,
    isAppClosed: false,
    isKeyboardShown: false,
    alerts: [],
    sharedItems: [],
  };
}

function storedSettings(): Partial<PhoneSettings> {
  try {
    return JSON.parse(phoneMemory.get('settings') ?? '{}');
  } catch {
    return {};
  }
}
