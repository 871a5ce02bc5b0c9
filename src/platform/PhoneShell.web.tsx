import {
  type ComponentType,
  Fragment,
  lazy,
  type ReactNode,
  Suspense,
  useEffect,
  useLayoutEffect,
} from 'react';
import { useWindowDimensions } from 'react-native';
import { noteTouch } from './common/touches';
import { screenOrigin } from './device';
import type { PhoneShellProps } from './PhoneShell';
import { followBrowserBack } from './pretend/backPress';
import { hasPage } from './pretend/browserStorage';
import { PhoneOverlays } from './pretend/PhoneOverlays';
import type { PanelProps } from './pretend/PhonePanel';
import { phone } from './pretend/phone';
import { usePhoneState } from './pretend/phoneState';

// The app must go on without a panel that cannot be fetched.
const PhonePanel = lazy<ComponentType<PanelProps>>(() =>
  import('./pretend/PhonePanel').then(
    (loaded) => ({ default: loaded.PhonePanel }),
    () => ({ default: () => null }),
  ),
);

/** The phone around the app. The frame itself is the page's body, drawn by public/index.html. */
export function PhoneShell({
  showPanel,
  panelActions,
  connectPanel,
  isSignedOut,
  children,
}: PhoneShellProps): ReactNode {
  const os = usePhoneState((state) => state.os);
  const isAppClosed = usePhoneState((state) => state.isAppClosed);

  useLayoutEffect(() => {
    if (showPanel) Object.assign(globalThis, { phone });
  }, [showPanel]);
  useEffect(() => (hasPage ? followBrowserBack() : undefined), []);
  useEffect(() => (hasPage ? watchTouches() : undefined), []);

  return (
    <>
      {!isAppClosed && <Fragment key={os}>{children}</Fragment>}
      {hasPage && <PhoneOverlays />}
      {hasPage && showPanel && (
        <PanelBesideFrame actions={panelActions} connect={connectPanel} isSignedOut={isSignedOut} />
      )}
    </>
  );
}

function watchTouches() {
  const watch = ({ pageX, pageY, timeStamp }: PointerEvent) => noteTouch({ pageX, pageY, time: timeStamp });
  addEventListener('pointerdown', watch, true);
  return () => removeEventListener('pointerdown', watch, true);
}

function PanelBesideFrame(props: PanelProps) {
  // Draws again when the window changes: the frame comes and goes with its size.
  useWindowDimensions();
  const isFramed = screenOrigin().x > 0;
  return <Suspense>{isFramed && <PhonePanel {...props} />}</Suspense>;
}
