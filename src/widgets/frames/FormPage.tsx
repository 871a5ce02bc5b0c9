import {
  createContext,
  Fragment,
  type ReactNode,
  use,
  useEffect,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { AboveKeyboard, FormScroll, type FormScrollProps } from '@/platform/controls/keyboard';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme } from '@/theme';
import { layout } from '../layout';

const FooterSlot = createContext<((footer: ReactNode) => void) | undefined>(undefined);

type Way = {
  /** What stays in sight over the part, such as its label. */
  roomAbove?: number;
  /** Scrolls no further than it takes to show all of the part, and not at all if all of it shows. */
  asNeeded?: boolean;
};

const Scroller = createContext<(part: View | null | undefined, way?: Way) => void>(() => undefined);

type Props = FormScrollProps & {
  /** No padding and no gaps: for a page of `SectionCard`s. */
  edgeToEdge?: boolean;
};

/**
 * A page of fields that scroll, over a foot that stays in sight and above the keyboard.
 *
 *     <FormPage>
 *       <InputWithErrorBlock label="Email" {...form.field('email')} />
 *       <FormFooter><Button onPress={send}>Save</Button></FormFooter>
 *     </FormPage>
 */
export function FormPage({ edgeToEdge, style, contentContainerStyle, ref, children, ...scroll }: Props) {
  const [footer, setFooter] = useState<ReactNode>(null);
  const [footerHeight, setFooterHeight] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const top = useRef<View>(null);
  const footerView = useRef<View>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView, []);

  const scrollIntoView = useStableCallback(async (part: View | null | undefined, way: Way = {}) => {
    const { roomAbove = Theme.SPACE_XLARGE, asNeeded } = way;
    // The footer may come with the part, and is then drawn right after it.
    await Promise.resolve();
    const views = [page.current, top.current, part, footerView.current];
    const [whole, start, wanted, foot] = await Promise.all(views.map(placeOf));
    if (!whole || !start || !wanted) return;
    const toTop = Math.max(0, wanted.y - start.y - roomAbove);
    const end = whole.y + whole.height - (foot?.height ?? 0);
    const hidden = wanted.y + wanted.height + Theme.SPACE_MEDIUM - end;
    if (asNeeded && hidden <= 0) return;
    const y = asNeeded ? Math.min(toTop, whole.y - start.y + hidden) : toTop;
    // At once: a press on what is still on its way would be lost.
    scroller.current?.scrollTo({ y, animated: false });
  });

  return (
    <View
      ref={page}
      collapsable={false}
      style={[layout.fill, edgeToEdge ? styles.grey : styles.white, style]}
    >
      <AboveKeyboard enabled={Boolean(footer)} style={layout.fill}>
        <FooterSlot value={setFooter}>
          <FormScroll
            ref={scroller}
            coveredBelow={footer ? footerHeight : 0}
            contentContainerStyle={[!edgeToEdge && styles.fields, contentContainerStyle]}
            {...scroll}
          >
            <View ref={top} collapsable={false} style={styles.top} />
            <Scroller value={scrollIntoView}>{children}</Scroller>
          </FormScroll>
        </FooterSlot>
        {footer ? (
          <View
            ref={footerView}
            style={layout.foot}
            onLayout={(event) => setFooterHeight(event.nativeEvent.layout.height)}
          >
            {footer}
          </View>
        ) : null}
      </AboveKeyboard>
    </View>
  );
}

const placeOf = (view: View | null | undefined) =>
  new Promise<{ y: number; height: number } | undefined>((resolve) => {
    if (view) view.measureInWindow((_x, y, _width, height) => resolve({ y, height }));
    else resolve(undefined);
  });

/** Drawn at the foot of the `FormPage` around it, however deep in the page it is written. One at a time. */
export function FormFooter({ children }: { children: ReactNode }) {
  const setFooter = use(FooterSlot);
  const id = useId();
  useLayoutEffect(() => {
    // The key lets the footer of a form's next step start afresh.
    setFooter?.(<Fragment key={id}>{children}</Fragment>);
    return () => setFooter?.(null);
  }, [setFooter, id, children]);
  return setFooter ? null : children;
}

/** Scrolls the `FormPage` around it to one of its parts, such as a failing answer that cannot take the focus. */
export const useScrollIntoView = () => use(Scroller);

/** For a part that unfolds in place: the view that takes this ref comes into sight whole when it opens. */
export function useShownWhenOpen(isOpen: boolean) {
  const part = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  useEffect(() => {
    if (isOpen) scrollIntoView(part.current, { asNeeded: true });
  }, [isOpen, scrollIntoView]);
  return part;
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0 },
  white: { backgroundColor: Theme.PAGE_BACKGROUND },
  grey: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  fields: { flexGrow: 1, gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE },
});
