import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import {
  // biome-ignore lint/style/noRestrictedImports: the one that all others are built on.
  Modal,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { onBackPress } from '@/platform/backButton';
import { DialogFields, useDialogFields } from '@/platform/common/halfTyped';
import { SafeAreaInsetsContext } from '@/platform/common/libraries';
import { ModalTurn } from '@/platform/common/ModalTurn';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { Pressable } from '@/platform/controls/press';
import { isIos } from '@/platform/device';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Palette, Shadows, Theme } from '@/theme';
import { passOverPickerEscape } from '../buttons/keyboardPress';
import { SnackBarHost } from './SnackBarHost';
import { LayerHeight } from './topLayer';

export type AppModalProps = {
  visible: boolean;
  /** Called by the phone's Back and by a press on the backdrop. Without it neither closes the modal. */
  onClose?: () => void;
  /** A white card, a white sheet, a white page, or ("free") nothing but the backdrop around `children`. */
  placement?: 'center' | 'bottom' | 'full' | 'free';
  /** False for a form, whose text a slip of the finger must not throw away. */
  closeOnBackdrop?: boolean;
  /** False for contents that scroll by themselves. */
  scrolls?: boolean;
  dimmed?: boolean;
  /** What a screen reader calls the dialog. */
  label?: string;
  /** Laid over the card, sheet or page. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type ModalLayerProps = AppModalProps & { hosts?: ReactNode };

/** The inside of `AppModal`. A modal waits, unmounted, for its turn and while its screen is covered. */
export function ModalLayer(props: ModalLayerProps) {
  return props.visible ? <WhileScreenIsInFront {...props} /> : null;
}

function WhileScreenIsInFront(props: ModalLayerProps) {
  const screen = useContext(NavigationContext);
  const watchScreen = useCallback(
    (changed: () => void) => {
      const stopWatchingFocus = screen?.addListener('focus', changed);
      const stopWatchingBlur = screen?.addListener('blur', changed);
      return () => {
        stopWatchingFocus?.();
        stopWatchingBlur?.();
      };
    },
    [screen],
  );
  const isInFront = useSyncExternalStore(watchScreen, () => screen?.isFocused() ?? true);
  const fields = useDialogFields();
  return isInFront ? (
    <ModalTurn>
      <DialogFields value={fields}>
        <OpenModal {...props} />
      </DialogFields>
    </ModalTurn>
  ) : null;
}

let modalsOpened = 0;

function OpenModal({
  onClose,
  placement = 'center',
  closeOnBackdrop = true,
  scrolls = true,
  dimmed = true,
  label,
  style,
  hosts,
  children,
}: ModalLayerProps) {
  const [height] = useState(() => ++modalsOpened);
  const [escapeGuard] = useState(passOverPickerEscape);
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  const close = useStableCallback(() => onClose?.());

  // A phone hands Back to the modal itself; in the browser it comes this way.
  useEffect(
    () =>
      onBackPress(() => {
        close();
        return true;
      }),
    [close],
  );

  const safeArea = {
    center: { marginTop: top, marginBottom: bottom },
    bottom: { marginTop: top + 24, paddingBottom: bottom },
    full: { paddingTop: top, paddingBottom: bottom },
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // An iPhone that is told to close a modal while it still fades in keeps it, unseen, over everything.
      animationType={isIos() ? 'none' : 'fade'}
      supportedOrientations={['portrait', 'landscape']}
      aria-label={label}
      onRequestClose={close}
    >
      <LayerHeight value={height}>
        <AboveKeyboard onAccessibilityEscape={close} style={[styles.fill, dimmed && styles.dimmed]}>
          <View {...keepClicksInside} {...escapeGuard} style={[styles.fill, stages[placement]]}>
            <Pressable
              testID="modal-backdrop"
              accessible={false}
              tabIndex={-1}
              // A browser gives the first focus to the backdrop, where Enter must not close the modal.
              onPress={(event) => closeOnBackdrop && event?.type !== 'keyup' && close()}
              style={styles.backdrop}
            />
            {placement === 'free' ? (
              children
            ) : (
              <View style={[surfaces[placement], safeArea[placement], style]}>
                {scrolls ? (
                  <ScrollView
                    keyboardShouldPersistTaps="handled"
                    alwaysBounceVertical={false}
                    contentContainerStyle={styles.scrolled}
                  >
                    {children}
                  </ScrollView>
                ) : (
                  children
                )}
              </View>
            )}
            {hosts}
            <SnackBarHost />
          </View>
        </AboveKeyboard>
      </LayerHeight>
    </Modal>
  );
}

/** In the browser a click in a modal would go on to the pressable row that the modal is written in. */
const keepClicksInside: object = { onClick: (event: Event) => event.stopPropagation() };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dimmed: { backgroundColor: Palette.backdrop },
  backdrop: { position: 'absolute', inset: 0, cursor: 'auto', outlineWidth: 0, outlineStyle: 'solid' },
  scrolled: { flexGrow: 1 },
});

const stages = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center', padding: 20 },
  bottom: { justifyContent: 'flex-end' },
  full: {},
  free: {},
});

const sheet: ViewStyle = {
  boxShadow: Shadows.raised,
  flexShrink: 1,
  overflow: 'hidden',
  backgroundColor: Theme.WHITE_COLOR,
};

const surfaces = StyleSheet.create({
  center: { ...sheet, width: '100%', maxWidth: 420, borderRadius: 14 },
  bottom: { ...sheet, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  full: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
});
