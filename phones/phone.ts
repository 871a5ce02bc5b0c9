import { readFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import vm from 'node:vm';
import type { AcceptedLogin } from '@/services/account/types';
import type { Doors } from '../e2e/harness/doors';
import { settingsFor } from '../scripts/lib/appServer';
import { bundleFile, type PhoneSystem } from '../scripts/lib/phoneBuild';
import { createEngine } from './engine';
import { type Asked, nativeGlobals } from './native/install';
import type { Disk } from './native/storage';
import { createScreen } from './screen/renderer';
import { createRules, unlikeBrowser } from './screen/rules';
import { isInput, isModal, isText, isWithin, textOf, type View, viewAt } from './screen/views';

export type Phone = ReturnType<typeof startPhone>;
/** A text, label, placeholder or test id. */
type Name = string | RegExp;

/** What `exposeAppToWalks` offers. */
interface ShortCuts {
  signIn(reply: AcceptedLogin): Promise<void>;
  navigate(route: string, params?: object): void;
  routes(): string[];
  stack(): string[];
}

const PATIENCE = 30_000;
const FRAME = 16;
const compiled: Partial<Record<PhoneSystem, vm.Script>> = {};

/** Starts a release bundle, and hands back the eyes and hands that use it. */
export function startPhone(system: PhoneSystem, marketplaceUrl: string, disk: Disk, hasScreen = true) {
  const engine = createEngine();
  const { globals, faults } = engine;
  const rules = createRules(system, engine);
  const screen = createScreen(engine, rules);
  const power = new AbortController();
  const asked: Asked = [];
  Object.assign(
    globals,
    nativeGlobals({ system, engine, screen, rules, disk, switchedOff: power.signal }, asked),
    {
      servedSettings: settingsFor(marketplaceUrl),
    },
  );
  compiled[system] ??= new vm.Script(readFileSync(bundleFile(system), 'utf8'), {
    filename: bundleFile(system),
  });
  engine.guarded(() => {
    compiled[system]?.runInContext(globals);
    if (hasScreen)
      globals.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  })();

  function shown() {
    const front = screen.front();
    return [...screen.views().values()].filter((view) => !view.isHidden && isWithin(view, front));
  }

  function named(name: Name, views = shown()) {
    return views.filter((view) => {
      const { accessibilityLabel, testID, placeholder } = view.props;
      const names = [accessibilityLabel, testID, placeholder, isText(view) && textOf(view)];
      return names.some((own) => own && (typeof name === 'string' ? own === name : name.test(own)));
    });
  }

  /** Gives up at the first fault, which is then the likely reason. */
  async function until<Found>(what: string, check: () => Found | Promise<Found>) {
    for (const end = performance.now() + PATIENCE; ; await sleep(FRAME)) {
      const found = await check();
      if (found) return found;
      if (faults.size > 0 || performance.now() > end) break;
    }
    const texts = shown().filter(isText).map(textOf).join(' | ');
    throw new Error([...faults, `Waited in vain for ${what}. Shown: ${texts}`].join('\n'));
  }

  /** The finger keeps its own time: its presses are a second apart, and no case waits for that. */
  const finger = { identifier: 0, pageX: 0, pageY: 0, locationX: 1, locationY: 1, timestamp: 0 };

  function touchAt(
    pageX: number,
    pageY: number,
    isMeant: (met: View) => boolean = () => true,
    across?: number,
  ) {
    const met = viewAt(pageX, pageY, screen.front());
    if (!met || !isMeant(met)) return false;
    Object.assign(finger, { pageX, pageY });
    touchAgain(met, 1000, across);
    return true;
  }

  const touch = (view: View, across?: number) =>
    touchAt(
      view.x + view.width / 2,
      view.y + view.height / 2,
      (met) => isWithin(met, view) || isWithin(view, met),
      across,
    );

  /** Before it lifts, the finger moves so far `across`. */
  function touchAgain(met: View, after: number, across = 0) {
    function send(event: string, after: number, isDown = true) {
      finger.timestamp += after;
      const touched = { ...finger, target: met.family.tag };
      screen.send(met, event, { ...touched, touches: isDown ? [touched] : [], changedTouches: [touched] });
    }
    send('topTouchStart', after);
    for (const end = finger.pageX + across; finger.pageX !== end; ) {
      finger.pageX += Math.sign(across) * Math.min(Math.abs(end - finger.pageX), 30);
      send('topTouchMove', FRAME);
    }
    send('topTouchEnd', 0, false);
  }

  /** A list may stand in a page that scrolls too. */
  function scrollInto(view: View | undefined) {
    for (let list = view?.parent; view && list; list = list.parent) {
      if (list.name === 'RCTScrollView')
        screen.scrollTo(list, 0, (list.family.scroll?.y ?? 0) + view.y - list.y - list.height / 3);
    }
  }

  /**
   * Until nothing has been drawn for some frames and no request is under way, but for `late` ones whose answers
   * are held back, however slow the machine is.
   */
  async function settle(late = 0) {
    let [left, calmFrames] = [0, 0];
    await until('the app to come to rest', () => {
      const before = left;
      left = engine.workLeft();
      calmFrames = left <= late && left === before ? calmFrames + 1 : 0;
      return calmFrames > 2;
    });
  }

  /** With a finger, so a control that is covered cannot be pressed. */
  async function press(name: Name, isMeant: (view: View) => boolean = () => true) {
    await settle();
    await until(`${name} to take a press`, () => {
      const views = named(name).filter(isMeant);
      return views.some((view) => touch(view)) || scrollInto(views[0]);
    });
  }

  function typeInto(input: View, text: string) {
    input.family.edits = (input.family.edits ?? 0) + 1;
    screen.send(input, 'topChange', { text, eventCount: input.family.edits });
  }

  const app = (): ShortCuts => globals.brivolo;

  return {
    /** Crashes, warnings and broken rules. A case fails if any is left at its end. */
    faults,
    asked,
    app,
    until,
    settle,
    complain: engine.complain,
    /** An event of a native module, such as `appStateDidChange`. */
    emit: engine.emit,
    /** Android's way to run code without a screen. Settles when the phone may stop the app again. */
    async runTask(name: string, data: object) {
      const id = asked.length;
      engine.guarded(() => globals.RN$AppRegistry.startHeadlessTask(id, name, engine.handOver(data)))();
      await until(`the end of ${name}`, () =>
        asked.some(({ call, values }) => /notifyTaskFinished$/.test(call) && values[0] === id),
      );
    },
    unlikeBrowser: () => unlikeBrowser(screen.front()),
    see: (name: Name) => until(String(name), () => named(name)[0]),
    seeGo: (name: Name) => until(`${name} to go`, () => !named(name)[0]),
    tap: press,
    /** The second tap meets whatever has come to lie there. */
    async doubleTap(name: Name) {
      await press(name);
      await settle();
      const met = viewAt(finger.pageX, finger.pageY, screen.front());
      if (met) touchAgain(met, 250);
    },
    async swipe(name: Name, across: number) {
      await settle();
      await until(`${name} to take a swipe`, () => named(name).some((view) => touch(view, across)));
    },
    /** An iPhone's swipe to the right. It cannot be asked: it closes the screen, or it is off. */
    async swipeBack(from: 'the edge' | 'the middle' = 'the edge') {
      await settle();
      const top = [...screen.views().values()].findLast(({ name }) => name === 'RNSScreen');
      const isOff = from === 'the middle' && top?.props.fullScreenSwipeEnabled === 'false';
      if (top?.props.gestureEnabled !== false && !isOff)
        screen.send(top as View, 'topDismissed', { dismissCount: 1 });
      await settle();
    },
    async type(name: Name, text: string) {
      typeInto(await until(`the input ${name}`, () => named(name).find(isInput)), text);
    },
    /** The keyboard's own key comes so close behind the last letter that nothing is drawn between them. */
    async typeAndSubmit(name: Name, text: string) {
      const input = await until(`the input ${name}`, () => named(name).find(isInput));
      typeInto(input, text);
      screen.send(input, 'topSubmitEditing', { text });
    },
    /** Presses or fills whatever is chosen of all that can be, or scrolls to it, and tells what was done. */
    pressAnything(oneOf: <Value>(values: readonly Value[]) => Value | undefined) {
      const view = oneOf(shown().filter(({ props }) => props.accessible && props.focusable));
      if (!view) return touchAt(2, 100) && 'beside what is open';
      const { accessibilityLabel, placeholder, testID } = view.props;
      const name = accessibilityLabel || placeholder || textOf(view) || testID;
      if (!touch(view)) {
        scrollInto(view);
        return `scrolled to ${name}`;
      }
      if (isInput(view)) typeInto(view, oneOf(['12', 'Asha', '9845200003']) ?? '');
      return name;
    },
    /** Android's own button; an iPhone knows none. */
    back() {
      const front = screen.front();
      if (isModal(front)) screen.send(front, 'topRequestClose');
      else engine.emit('hardwareBackPress', undefined);
      return 'Back';
    },
    /** Whatever was typed and not taken away by a press, also behind a dialog. */
    typedTexts: () =>
      [...screen.views().values()]
        .filter((view) => isInput(view) && view.family.edits)
        .map(({ props }) => props.text),
    async collectPushes(marketplace: Doors) {
      const pushes = await marketplace.door<object[]>('POST /dev/pushes/collect', {
        pushToken: 'push-token',
      });
      // Each comes twice, and at first the newest before the others.
      for (const message of [...pushes.toReversed(), ...pushes])
        engine.emit('rnfb_messaging_message_received', message);
    },
    /** Picks an entry of a select field, as the system's own list reports it. */
    async choose(name: Name, entry: string) {
      if (system === 'ios') await press(name, ({ props }) => props.role === 'combobox');
      const list = await until(`the list of ${name}`, () =>
        (system === 'ios' ? shown() : named(name)).find(({ props }) => props.items),
      );
      const position = list.props.items.findIndex(({ label }: { label: string }) => label === entry);
      if (position < 0) throw new Error(`${name} offers no "${entry}"`);
      if (system === 'android') return screen.send(list, 'topSelect', { position });
      screen.send(list, 'topChange', { newIndex: position, newValue: list.props.items[position].value });
      await press('Done');
    },
    /** Opens a route, and waits until it has drawn what it asked the server for. */
    async open(route: string, params?: object) {
      const has = (testId: string) => named(testId, [...screen.views().values()]).length > 0;
      screen.testIdsDrawn.clear();
      app().navigate(route, engine.handOver(params ?? {}));
      // Some screens have left again before anyone can look.
      await until(route, () => screen.testIdsDrawn.has(`screen-${route}`) || has(`screen-${route}`));
      await until(`the code of ${route}`, () => !has('screen-arriving'));
      await settle();
    },
    /** As if the phone had stopped the app for so long: its clock has gone on, and no timer has. */
    skip(milliseconds: number) {
      const { now } = globals.Date;
      globals.Date.now = () => now() + milliseconds;
    },
    switchOff() {
      engine.switchOff();
      power.abort();
    },
  };
}
