import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Palette, Shadows, Theme } from '@/theme';
import { useSettling } from '../lists/useSettling';
import { AppModal } from './AppModal';
import {
  type Box,
  type PopoverAlign,
  type PopoverSide,
  popoverPlace,
  SCREEN_MARGIN,
  type Size,
} from './popoverPlace';

export type AnchoredPopoverProps = {
  visible: boolean;
  onClose: () => void;
  /** The `ref` of the view that the card stands beside. */
  anchor: RefObject<Pick<View, 'measureInWindow'> | null>;
  side?: PopoverSide;
  align?: PopoverAlign;
  dimmed?: boolean;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A small card beside a view. A press outside it or Back closes it. */
export function AnchoredPopover({ visible, onClose, dimmed = false, label, ...card }: AnchoredPopoverProps) {
  return (
    <AppModal placement="free" visible={visible} onClose={onClose} dimmed={dimmed} label={label}>
      <PlacedCard {...card} />
    </AppModal>
  );
}

function PlacedCard({
  anchor,
  side = 'auto',
  align = 'center',
  style,
  children,
}: Omit<AnchoredPopoverProps, 'visible' | 'onClose'>) {
  const stage = useRef<View>(null);
  const [around, setAround] = useState<{ anchor: Box; screen: Size }>();
  const [card, setCard] = useState<Size>();
  const timers = useTimers();
  const follow = useStableCallback(findAnchor);
  // A list may move its rows meanwhile, and the menu of one must not stand beside another.
  useEffect(
    () => (around ? timers.after(FOLLOW_TIME, () => follow(around.screen)) : undefined),
    [around, timers, follow],
  );

  // In the browser the phone is a box somewhere in the window, and may be scaled to fit it.
  function findAnchor(screen: Size) {
    stage.current?.measureInWindow((stageX, stageY, stageWidth) => {
      const scale = stageWidth / screen.width || 1;
      const found = (x: number, y: number, width: number, height: number) =>
        setAround({
          screen,
          anchor: {
            x: (x - stageX) / scale,
            y: (y - stageY) / scale,
            width: width / scale,
            height: height / scale,
          },
        });
      if (anchor.current) anchor.current.measureInWindow(found);
      else found(stageX + stageWidth / 2, stageY + screen.height / 3, 0, 0);
    });
  }

  const place = around && card && popoverPlace({ ...around, card, side, align });
  // Moved, not laid out, to its place, so that its size does not depend on where it stands.
  const position = place
    ? { transform: [{ translateX: place.left }, { translateY: place.top }] }
    : styles.unplaced;
  const settling = useSettling(place && `${place.left} ${place.top}`);
  const room = around && {
    maxWidth: Math.min(MAX_WIDTH, around.screen.width - 2 * SCREEN_MARGIN),
    maxHeight: around.screen.height * 0.8,
  };
  return (
    <View
      ref={stage}
      collapsable={false}
      style={styles.stage}
      onLayout={(event) => findAnchor(event.nativeEvent.layout)}
    >
      <View
        style={[styles.card, room, style, position]}
        onLayout={(event) => setCard(event.nativeEvent.layout)}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          // Through an untouchable card a press would reach the backdrop, and close it.
          style={[styles.scroll, settling]}
        >
          {children}
        </ScrollView>
      </View>
    </View>
  );
}

const MAX_WIDTH = 300;
const FOLLOW_TIME = 200;

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'flex-start', pointerEvents: 'box-none' },
  card: {
    boxShadow: Shadows.raised,
    maxWidth: MAX_WIDTH,
    overflow: 'hidden',
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Palette.paleBorder,
    backgroundColor: Theme.WHITE_COLOR,
  },
  // On a phone a scroll view grows, and would stretch the card to its greatest height.
  scroll: { flexGrow: 0 },
  unplaced: { opacity: 0, pointerEvents: 'none' },
});
