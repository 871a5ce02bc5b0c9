import type { ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { isModalOpen } from './common/ModalTurn';
import { noteTouch } from './common/touches';

export type PanelAction = { label: string; onPress: () => void };

export type PhoneShellProps = {
  /** Development builds only: the panel beside the frame, and `window.phone`. */
  showPanel: boolean;
  panelActions?: PanelAction[];
  /** Called when the panel appears. Hands back what is called when it goes. */
  connectPanel?: () => () => void;
  /** The panel then names an account to try. */
  isSignedOut?: boolean;
  children: ReactNode;
};

/** A real phone needs no pretending. The gesture root is for phones alone: it would add half to the page's code. */
export function PhoneShell({ children }: PhoneShellProps): ReactNode {
  return (
    <GestureHandlerRootView
      onStartShouldSetResponderCapture={watchTouch}
      onMoveShouldSetResponderCapture={keepInModal}
    >
      {children}
    </GestureHandlerRootView>
  );
}

/** Hears of those in modals too, and takes none. */
function watchTouch({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) {
  noteTouch({ pageX, pageY, time: timestamp });
  return false;
}

/** An iPhone's swiped tabs hear of moves in a modal too. They would turn, and the modal would go with its page. */
function keepInModal(move: GestureResponderEvent) {
  if (isModalOpen()) move.stopPropagation();
  return false;
}
