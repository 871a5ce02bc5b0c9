// Every native module that the bundles ask for. A method that is not written here is noted in `phone.asked`
// and answers nothing, so `{}` is enough for most.
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { exportFolder } from '../../scripts/lib/exports';
import type { PhoneSystem } from '../../scripts/lib/phoneBuild';
import type { Engine } from '../engine';
import type { Screen } from '../screen/renderer';
import { PAGE_LEAVES_FOR, type Rules } from '../screen/rules';
import { addFont } from '../screen/text';
import { INSETS, type Untyped, WINDOW } from '../screen/views';
import { filesModule } from './files';
import type { Asked } from './install';
import { mediaModules } from './media';
import { fetchModule, requestModule, socketModule } from './network';
import { CALENDAR, CAMERA, NOTIFICATIONS, type Permissions } from './permissions';
import { SharedObject } from './sharedObject';
import { type Disk, databaseModule, keyValueModule, secureStoreModule } from './storage';

export interface Hardware {
  system: PhoneSystem;
  engine: Engine;
  screen: Screen;
  rules: Rules;
  disk: Disk;
  switchedOff: AbortSignal;
}

/** Longer than a first screen takes to be drawn, so that one which does not wait for its fonts is caught. */
const FONTS_LOAD_IN = 100;

const answers = (value: unknown) => async () => value;

/** Libraries look for these, and do without them. */
export const ABSENT =
  'BlobModule EXDevLauncher ExpoGo ExpoUpdates NativeModulesProxy NativePerformanceCxx NativeUnimoduleProxy FrameRateLogger RNEdgeToEdge PlatformLocalStorage RNC_AsyncSQLiteDBStorage'.split(
    ' ',
  );

/** React Native's kind, which a library gets from `TurboModuleRegistry` or `NativeModules`. */
export function turboModules(
  { system, engine, screen, rules, disk, switchedOff }: Hardware,
  asked: Asked,
  permissions: Permissions,
) {
  const window = { ...WINDOW, scale: 3, fontScale: 1 };
  const notificationSettings = async () => ({
    authorizationStatus: Number(await permissions.isAllowed(NOTIFICATIONS)),
    android: {},
  });
  const links = { getInitialURL: answers(null), canOpenURL: answers(true) };
  const reportCrash = async ({ message }: Error) => engine.complain(`Reported as a crash: ${message}`);
  const reactNative = {
    AccessibilityInfo: {},
    AccessibilityManager: {},
    ActionSheetManager: { showShareActionSheetWithOptions: () => rules.presenting('the share sheet') },
    AlertManager: {},
    Appearance: { getColorScheme: () => 'light' },
    AppState: { constants: { initialAppState: 'active' } },
    DeviceEventManager: {},
    DeviceInfo: { constants: { Dimensions: { window, screen: window } } },
    DialogManagerAndroid: {},
    ExceptionsManager: {},
    FileReaderModule: {},
    HeadlessJsTaskSupport: {},
    I18nManager: { constants: { isRTL: false } },
    ImageLoader: {
      getSize: answers(system === 'ios' ? [320, 240] : { width: 320, height: 240 }),
      // On a bad network.
      prefetchImage: () => new Promise(() => {}),
    },
    IntentAndroid: links,
    KeyboardObserver: {},
    LinkingManager: links,
    ModalManager: {},
    [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      getValue: (_node: number, tell: (value: number) => void) => tell(0),
      startAnimatingNode: (...[, , , done]: Untyped[]) =>
        setTimeout(engine.guarded(done), 20, { finished: true }),
    },
    NativeDOMCxx: screen.measuring,
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Untyped) => engine.globals.setTimeout(run, 1, { timeRemaining: () => 50 }),
      cancelIdleCallback: engine.globals.clearTimeout,
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => queueMicrotask(engine.guarded(run)) },
    Networking: requestModule(engine, disk),
    PermissionsAndroid: {
      checkPermission: permissions.isAllowed,
      async requestPermission(permission: string) {
        if (!(await permissions.isAllowed(permission))) await permissions.ask(permission);
        return 'granted';
      },
    },
    PlatformConstants: {
      constants: {
        Version: 35,
        osVersion: '18.0',
        interfaceIdiom: 'phone',
        reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      },
    },
    ShareModule: {},
    SoundManager: {},
    SourceCode: { constants: { scriptURL: 'file:///app/main.jsbundle' } },
    StatusBarManager: { constants: { HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 } },
    ToastAndroid: {},
    Vibration: {},
    WebSocketModule: socketModule(engine, switchedOff),
  };

  return {
    ...reactNative,
    CookieManager: {},
    KeyboardController: {
      constants: { keyboardBorderRadius: 0 },
      viewPositionInWindow: answers(engine.handOver({ x: 0, y: 0, ...WINDOW })),
    },
    NativeRNFBTurboAnalytics: {},
    NativeRNFBTurboApp: {
      constants: {
        FIREBASE_RAW_JSON: '{}',
        NATIVE_FIREBASE_APPS: [
          { appConfig: { name: '[DEFAULT]' }, options: { appId: '1', projectId: 'local' } },
        ],
      },
    },
    NativeRNFBTurboCrashlytics: {
      constants: { isCrashlyticsCollectionEnabled: true, isErrorGenerationOnJSCrashEnabled: true },
      recordError: reportCrash,
      recordErrorPromise: reportCrash,
      crashWithStackPromise: reportCrash,
    },
    NativeRNFBTurboMessaging: {
      getToken: answers('push-token'),
      getInitialNotification: async () => void asked.push({ call: 'the launch notification', values: [] }),
      signalBackgroundMessageHandlerSet: answers(null),
      completeNotificationProcessing: answers(null),
    },
    NativeRNFBTurboUtils: {},
    NotifeeApiModule: {
      constants: { ANDROID_API_LEVEL: 35 },
      async requestPermission() {
        await permissions.ask(NOTIFICATIONS);
        return notificationSettings();
      },
      getNotificationSettings: notificationSettings,
      // Android: NotificationManager.java; an iPhone's system answers with an error.
      async displayNotification(notification: object) {
        if (!(await permissions.isAllowed(NOTIFICATIONS))) throw new Error('Notifications are refused');
        asked.push({ call: 'NotifeeApiModule.displayNotification', values: [notification] });
      },
    },
    PdfManager: {},
    RazorpayEventEmitter: {},
    ReactNativeBlobUtil: filesModule(engine, disk),
    ReanimatedModule: { installTurboModule: () => true },
    RNCAsyncStorage: keyValueModule(disk),
    RNCDatePicker: {},
    RNCMaterialDatePicker: {},
    RNCMaterialTimePicker: {},
    RNCSafeAreaContext: {
      constants: { initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } } },
    },
    RNCTimePicker: {},
    RNCWebViewModule: {},
    RNDeviceInfo: { appVersion: '1.0.0' },
    RNGestureHandlerModule: { install: () => true },
    RNMapsAirModule: {},
    RNRazorpayCheckout: {
      open(options: object) {
        rules.presenting('the payment sheet');
        asked.push({ call: 'RNRazorpayCheckout.open', values: [options] });
      },
    },
    RNSModule: {},
    RNSVGRenderableModule: {},
    RNSVGSvgViewModule: {},
    SpInAppUpdates: {
      constants: { IN_APP_UPDATE_RESULT_KEY: 'result', IN_APP_UPDATE_STATUS_KEY: 'status' },
      checkNeedsUpdate: answers({ updateAvailability: 2, versionCode: 999 }),
    },
    StatusBarManagerCompat: {},
    WorkletsModule: { installTurboModule: () => true },
  };
}

/** A photo on its way through the image library, which hands on the same one after each step. */
class ManipulatedPhoto extends SharedObject {
  width = 640;
  height = 480;
  uri: string;
  constructor(uri: string) {
    super();
    this.uri = uri;
  }
  crop = () => this;
  resize = () => this;
  renderAsync = async () => this;
  saveAsync = async () => this;
}

/** An Android phone in Marathi writes the dates of its calendar in its own digits. */
const inMarathi = (date: string) =>
  date.replace(/\d/g, (digit) => String.fromCharCode('०'.charCodeAt(0) + Number(digit)));

type CalendarEvent = {
  calendarId: string;
  startDate: string;
  endDate: string;
  alarms: { relativeOffset: number }[];
};

function calendarModule(system: PhoneSystem, permissions: Permissions, noteCall: (call: string) => void) {
  const [getCalendarPermissionsAsync, requestCalendarPermissionsAsync] = permissions.expo(CALENDAR);
  const own = { id: 'own', title: 'Home', isPrimary: true, allowsModifications: true };
  const calendars = [own];
  const events = new Map<string, CalendarEvent & { id: string }>();
  const written = (event: CalendarEvent) =>
    system === 'ios'
      ? event
      : { ...event, startDate: inMarathi(event.startDate), endDate: inMarathi(event.endDate) };
  return {
    getCalendarPermissionsAsync,
    requestCalendarPermissionsAsync,
    getCalendarsAsync: answers(calendars),
    getDefaultCalendarAsync: answers(own),
    async saveCalendarAsync({ title }: { title: string }) {
      calendars.push({ ...own, id: 'new', title, isPrimary: false });
      return 'new';
    },
    async saveEventAsync(event: CalendarEvent) {
      if (event.alarms.some(({ relativeOffset }) => relativeOffset > 0)) throw new Error('It rings too late');
      noteCall(`an event in the calendar "${event.calendarId}"`);
      const id = String(events.size + 1);
      events.set(id, { ...event, id });
      return id;
    },
    getEventsAsync: async (_from: string, _to: string, [id]: string[]) =>
      [...events.values()].filter(({ calendarId }) => calendarId === id).map(written),
    async getEventByIdAsync(id: string) {
      const event = events.get(id);
      if (event) return written(event);
      throw Object.assign(new Error('No such event'), { code: 'ERR_EVENT_NOT_FOUND' });
    },
    async deleteEventAsync({ id }: { id: string }) {
      noteCall('an event leaves the calendar');
      events.delete(id);
    },
  };
}

const PAGE_IS_READ_FOR = 1000;

function browserModule(system: PhoneSystem, rules: Rules, noteCall: (call: string) => void) {
  let inFront: string | undefined;
  let close: ((type: string) => void) | undefined;
  return {
    async openBrowserAsync(url: string, { useProxyActivity = true }) {
      rules.presenting('the browser');
      // BrowserProxyActivity.kt keeps one task: a second page only brings the first one to the front.
      inFront = (system === 'android' && useProxyActivity && inFront) || url;
      noteCall(`the browser shows ${inFront}`);
      if (system === 'android') return { type: 'opened' };
      rules.pageOpens();
      const type = await new Promise<string>((end) => {
        close = end;
        setTimeout(end, PAGE_IS_READ_FOR, 'cancel');
      });
      close = undefined;
      // WebBrowserSession.swift answers at the press on "Close", when the page only begins to leave.
      rules.pageLeaves();
      return { type };
    },
    async dismissBrowser() {
      if (!close) throw new Error('There is no web browser to dismiss');
      noteCall('the app closes the browser');
      close('dismiss');
      await sleep(PAGE_LEAVES_FOR);
    },
  };
}

/** Expo's kind, which a library gets from `requireNativeModule`. */
export function expoModules(hardware: Hardware, noteCall: (call: string) => void, permissions: Permissions) {
  const { system, engine, rules, disk } = hardware;
  const [getCameraPermissionsAsync, requestCameraPermissionsAsync] = permissions.expo(CAMERA);
  const cancelledPicker = (name: string) => async () => {
    rules.presenting(name);
    noteCall(name);
    return { canceled: true, assets: null };
  };
  let isCameraOpen = false;
  return {
    ...mediaModules(hardware, noteCall),
    ExpoApplication: {
      applicationId: 'com.example.brivolo',
      nativeApplicationVersion: '1.0.0',
      androidId: 'phone-1',
      getIosIdForVendorAsync: answers('phone-1'),
      getInstallReferrerAsync: answers(''),
    },
    ExpoAsset: {
      downloadAsync: async (_url: string, hash: string) =>
        `file://${join(exportFolder(system), 'assets', hash)}`,
    },
    ExpoCalendar: calendarModule(system, permissions, noteCall),
    ExpoClipboard: {},
    ExpoDevice: { brand: 'Virtual', osVersion: '15' },
    ExpoDocumentPicker: {
      async getDocumentAsync({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) {
        const { document: name, files } = disk;
        if (!name) return cancelledPicker('the document picker')();
        const uri = copyToCacheDirectory ? 'file:///cache/DocumentPicker/1' : 'content://documents/1';
        files.set(uri.replace('file://', ''), 'The fees');
        return engine.handOver({ canceled: false, assets: [{ uri, name, mimeType: 'application/pdf' }] });
      },
    },
    ExpoFetchModule: fetchModule(engine),
    ExpoFontLoader: {
      getLoadedFonts: () => [],
      async loadAsync(family: string, address: string) {
        await engine.working(sleep(FONTS_LOAD_IN));
        addFont(family, address.replace('file://', ''));
        rules.fontLoaded(family);
      },
    },
    ExpoFontUtils: {},
    ExpoImageManipulator: {
      manipulate: (source: string | ManipulatedPhoto) =>
        typeof source === 'string' ? new ManipulatedPhoto(source) : source,
    },
    ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
    ExponentImagePicker: {
      getCameraPermissionsAsync,
      requestCameraPermissionsAsync,
      launchCameraAsync() {
        // It is taken after the last press.
        if (disk.photo !== undefined) disk.files.set('/cache/ImagePicker/portrait.jpg', disk.photo);
        if (disk.photo === undefined || isCameraOpen) return cancelledPicker('the camera')();
        isCameraOpen = true;
        return new Promise(() => {});
      },
      // ImagePickerModule.kt holds what is pending in a field, which ends with the process.
      getPendingResultAsync: answers(null),
      async launchImageLibraryAsync() {
        const { video: uri } = disk;
        if (!uri) return cancelledPicker('the gallery')();
        // MediaHandler.swift converts a video once the gallery has closed.
        await engine.working(sleep(500));
        return engine.handOver({ canceled: false, assets: [{ uri, type: 'video' }] });
      },
    },
    ExpoKeepAwake: {},
    ExpoScreenOrientation: {},
    ExpoSecureStore: secureStoreModule(disk),
    ExpoSharing: {
      getSharedPayloads: () => engine.handOver(disk.shared),
      clearSharedPayloads: () => void disk.shared.splice(0),
    },
    ExpoSplashScreen: {},
    ExpoSQLite: databaseModule(disk),
    ExpoStoreReview: {},
    ExpoWebBrowser: browserModule(system, rules, noteCall),
  };
}
