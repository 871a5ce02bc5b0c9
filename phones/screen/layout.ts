import Yoga, {
  Align,
  type Node as Box,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import { measureText } from './text';
import {
  type Complain,
  type Drawn,
  INSETS,
  isInput,
  isModal,
  isText,
  textOf,
  type Untyped,
  type View,
  WINDOW,
} from './views';

const pascal = (word: string) => word.replace(/(?:^|-)(.)/g, (_all, letter) => letter.toUpperCase());

/** For each style that takes a length: Yoga's setter, and the edge or gutter that it wants first. */
const LENGTHS = new Map<string, [string, ...number[]]>([
  ['inset', ['setPosition', Edge.All]],
  ['gap', ['setGap', Gutter.All]],
  ['rowGap', ['setGap', Gutter.Row]],
  ['columnGap', ['setGap', Gutter.Column]],
]);
for (const size of 'width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis aspectRatio'.split(
  ' ',
)) {
  LENGTHS.set(size, [`set${pascal(size)}`]);
}
for (const side of [
  '',
  'Horizontal',
  'Vertical',
  'Top',
  'Bottom',
  'Left',
  'Right',
  'Start',
  'End',
] as const) {
  const edge = Edge[side || 'All'];
  LENGTHS.set(`margin${side}`, ['setMargin', edge]);
  LENGTHS.set(`padding${side}`, ['setPadding', edge]);
  LENGTHS.set(`border${side}Width`, ['setBorder', edge]);
  if (edge < Edge.Horizontal) LENGTHS.set(side.toLowerCase(), ['setPosition', edge]);
}

const CHOICES: Record<string, Untyped> = {
  flexDirection: FlexDirection,
  flexWrap: { ...Wrap, Nowrap: Wrap.NoWrap },
  justifyContent: Justify,
  alignItems: Align,
  alignSelf: Align,
  alignContent: Align,
  overflow: Overflow,
  display: Display,
  position: PositionType,
};

/** Native views that bring a size of their own. */
const OWN_SIZES: Record<string, { width: number; height: number }> = {
  AndroidProgressBar: { width: 36, height: 36 },
  ActivityIndicatorView: { width: 20, height: 20 },
  RNCPicker: { width: 0, height: 216 },
  RNDateTimePicker: { width: 320, height: 216 },
};

function styleOf(view: Drawn): Drawn['props'] {
  if (isModal(view)) return { position: 'absolute', ...WINDOW };
  if (view.name !== 'RNCSafeAreaView') return view.props;
  const { top, bottom } = view.props.edges ?? {};
  return {
    ...view.props,
    ...(top !== 'off' && { paddingTop: INSETS.top }),
    ...(bottom !== 'off' && { paddingBottom: INSETS.bottom }),
  };
}

function applyStyle(box: Untyped, view: Drawn, complain: Complain) {
  for (const [key, value] of Object.entries(styleOf(view))) {
    const [setter, ...edge] = LENGTHS.get(key) ?? [];
    if (!setter && !CHOICES[key]) continue;
    const choice = CHOICES[key]?.[pascal(String(value))];
    if (setter && (Number.isFinite(value) || /^(auto|-?[\d.]+%)$/.test(value))) box[setter](...edge, value);
    else if (choice !== undefined) box[key === 'position' ? 'setPositionType' : `set${pascal(key)}`](choice);
    else complain(`A phone cannot read ${key}: ${value} (${view.name} "${textOf(view).slice(0, 40)}")`);
  }
}

function isCovered(view: Drawn, parent: View) {
  const place = parent.children.indexOf(view);
  if (parent.name === 'RNSScreenStack') return place < parent.children.length - 1;
  if (parent.name === 'RNCViewPager') return place !== (parent.family.page ?? parent.props.initialPage ?? 0);
  return view.props.display === 'none' || view.props.activityState === 0;
}

/** Lays out by a phone's rules, which depart from CSS in Yoga's "errata", or by a browser's. */
export function createLayout(rules: 'phone' | 'browser', complain: Complain) {
  const config = Yoga.Config.create();
  config.setErrata(rules === 'phone' ? Errata.All : Errata.None);
  config.setPointScaleFactor(3);
  // Kept between drawings, so that only what has changed is measured again.
  const boxes = new Map<Drawn, Box>();

  function createBox(view: Drawn) {
    const box = Yoga.Node.create(config);
    boxes.set(view, box);
    applyStyle(box, view, complain);
    const ownSize = OWN_SIZES[view.name];
    if (ownSize) box.setMeasureFunc(() => ownSize);
    else if (isText(view) || isInput(view)) {
      box.setMeasureFunc((room, mode) => measureText(view, mode === MeasureMode.Undefined ? 1e5 : room));
    } else {
      for (const [place, child] of view.children.entries()) {
        if (child.name === 'RCTRawText' && textOf(child)) complain(`Text outside <Text>: "${textOf(child)}"`);
        const inner = boxes.get(child) ?? createBox(child);
        inner.getParent()?.removeChild(inner);
        box.insertChild(inner, place);
      }
    }
    return box;
  }

  /** Every view by its tag, parents first. */
  return function layOut(root: Drawn) {
    (boxes.get(root) ?? createBox(root)).calculateLayout(WINDOW.width, WINDOW.height);
    const views = new Map<number, View>();
    const unused = new Set(boxes.keys());

    function place(drawn: Drawn, parent?: View) {
      const layout = boxes.get(drawn)?.getComputedLayout();
      if (!layout) return;
      unused.delete(drawn);
      const { left, top, width, height } = layout;
      const move = Object.assign({}, ...[drawn.props.transform ?? []].flat());
      const from = isModal(drawn) ? undefined : parent;
      const view: View = {
        ...drawn,
        x: from ? from.x + left + (Number(move.translateX) || 0) - (from.family.scroll?.x ?? 0) : 0,
        y: from ? from.y + top + (Number(move.translateY) || 0) - (from.family.scroll?.y ?? 0) : 0,
        width,
        height,
        frame: { x: left, y: top, width, height },
        parent,
        placed: [],
        isHidden: parent !== undefined && (parent.isHidden || isCovered(drawn, parent)),
      };
      views.set(drawn.family.tag, view);
      parent?.placed.push(view);
      for (const child of drawn.children) place(child, view);
    }
    place(root);

    for (const drawn of unused) {
      boxes.get(drawn)?.free();
      boxes.delete(drawn);
    }
    return views;
  };
}
