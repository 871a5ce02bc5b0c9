import type { Engine } from '../engine';
import { createLayout } from './layout';
import type { Rules } from './rules';
import { type Drawn, INSETS, isModal, type Untyped, type View, WINDOW } from './views';

export type Screen = ReturnType<typeof createScreen>;
type Tell = (...lengths: number[]) => void;

const ROOT: Drawn = { name: 'Root', props: WINDOW, children: [], family: { tag: 1 } };

const withChanges = (props: object, changes?: object) =>
  Object.fromEntries(Object.entries({ ...props, ...changes }).filter(([, value]) => value != null));

/** The phone's side of React Native's renderer. */
export function createScreen(engine: Engine, rules: Rules) {
  const layOut = createLayout('phone', engine.complain);
  const testIdsDrawn = new Set<string>();
  let root = ROOT;
  let placed: Map<number, View> | undefined;
  let isTellingDue = false;
  let dispatch: (handle: unknown, type: string, event: object) => void;

  function views() {
    placed ??= layOut(root);
    return placed;
  }
  const find = (node?: Drawn) => views().get(node?.family.tag ?? 0);
  const send = engine.guarded(({ family }: Drawn, type: string, event: object = {}) =>
    dispatch(
      family.handle,
      type,
      engine.handOver({ target: family.tag, timestamp: performance.now(), ...event }),
    ),
  );

  function changed() {
    placed = undefined;
    if (isTellingDue) return;
    isTellingDue = true;
    engine.soon(() => {
      isTellingDue = false;
      for (const view of views().values()) tell(view);
    });
  }

  function tell(view: View) {
    const { family, frame, name, props } = view;
    const told = family.toldFrame;
    family.toldFrame = Object.values(frame).join();
    if (props.onLayout && told !== family.toldFrame) send(view, 'topLayout', { layout: frame });
    if (told) return;
    if (name === 'RNCSafeAreaProvider') send(view, 'topInsetsChange', { insets: INSETS, frame });
    if (name === 'RNSScreen') send(view, 'topAppear');
    if (isModal(view)) send(view, 'topShow');
  }

  function scrollTo(view: View, x: number, y: number) {
    const contentSize = (view.placed.findLast(({ name }) => !name.includes('Refresh')) ?? view).frame;
    const contentOffset = {
      x: Math.max(0, Math.min(x, contentSize.width - view.width)),
      y: Math.max(0, Math.min(y, contentSize.height - view.height)),
    };
    view.family.scroll = contentOffset;
    changed();
    const event = { contentOffset, contentSize, layoutMeasurement: view.frame, contentInset: {} };
    engine.soon(() => send(view, 'topScroll', { ...event, velocity: { x: 0, y: 0 } }));
  }

  function dispatchCommand(node: Drawn, command: string, [first, second]: Untyped[]) {
    const view = find(node);
    if (!view) return;
    if (command === 'scrollTo') scrollTo(view, first, second);
    if (command === 'scrollToEnd') scrollTo(view, Infinity, Infinity);
    if (command === 'focus') engine.soon(() => send(view, 'topFocus'));
    if (command === 'blur') engine.soon(() => send(view, 'topBlur'));
    if (command.startsWith('setPage')) {
      view.family.page = first;
      changed();
      engine.soon(() => send(view, 'topPageSelected', { position: first }));
    }
  }

  function boundsOf(node: Drawn) {
    const { x = 0, y = 0, width = 0, height = 0 } = find(node) ?? {};
    return [x, y, width, height] as const;
  }

  const measuring = {
    getBoundingClientRect: boundsOf,
    measureInWindow: (node: Drawn, answer: Tell) => answer(...boundsOf(node)),
    measure(node: Drawn, answer: Tell) {
      const [x, y, width, height] = boundsOf(node);
      answer(find(node)?.frame.x ?? 0, find(node)?.frame.y ?? 0, width, height, x, y);
    },
    measureLayout(node: Drawn, relativeTo: Drawn, fail: () => void, answer: Tell) {
      let [x, y, view] = [0, 0, find(node)];
      for (; view && view.family !== relativeTo.family; view = view.parent) {
        x += view.frame.x;
        y += view.frame.y;
      }
      if (view) answer(x, y, ...boundsOf(node).slice(2));
      else fail();
    },
    isConnected: (node: Drawn) => find(node) !== undefined,
    getParentNode: (node: Drawn) => find(node)?.parent?.family.handle,
    linkRootNode: () => ROOT,
    setNativeProps() {},
  };

  const copy = (node: Drawn, changes: object | undefined, children: Drawn[]) => ({
    ...node,
    props: withChanges(node.props, changes),
    children,
  });

  const uiManager = {
    ...measuring,
    createNode: (tag: number, name: string, _root: number, props: object, handle: unknown) => ({
      name,
      props: withChanges(props),
      children: [],
      family: { tag, handle },
      // How the worklets library knows a native object, which it must not copy.
      REANIMATED_MAGIC_KEY: true,
    }),
    cloneNodeWithNewChildren: (node: Drawn) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: Drawn, changes: object) => copy(node, changes, [...node.children]),
    cloneNodeWithNewChildrenAndProps: (node: Drawn, changes: object) => copy(node, changes, []),
    createChildSet: () => [],
    appendChild(parent: Drawn, child: Drawn) {
      parent.children.push(child);
      testIdsDrawn.add(child.props.testID);
    },
    appendChildToSet: (set: Drawn[], child: Drawn) => set.push(child),
    completeRoot(_root: number, children: Drawn[]) {
      root = { ...ROOT, children };
      rules.drawn(root);
      changed();
    },
    registerEventHandler(handler: typeof dispatch) {
      dispatch = handler;
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => views().get(tag),
    dispatchCommand,
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
  };

  /** The foremost modal, or else the whole window. */
  const front = () =>
    [...views().values()].findLast((view) => !view.parent || (isModal(view) && !view.isHidden)) as View;

  return { uiManager, measuring, testIdsDrawn, views, front, send, scrollTo };
}
