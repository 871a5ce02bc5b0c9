import { Fragment, type ReactNode, useEffect, useLayoutEffect } from 'react';
import type { PhoneShellProps } from './PhoneShell';
import { followBrowserBack } from './pretend/backPress';
import { hasPage } from './pretend/browserStorage';
import { PhoneOverlays } from './pretend/PhoneOverlays';
import { phone } from './pretend/phone';
import { usePhoneState } from './pretend/phoneState';

/** The phone around the app. The frame itself is the page's body, drawn by public/index.html. */
export function PhoneShell({ showPanel, children }: PhoneShellProps): ReactNode {
  const os = usePhoneState((state) => state.os);
  const isAppClosed = usePhoneState((state) => state.isAppClosed);

  useLayoutEffect(() => {
    if (showPanel) Object.assign(globalThis, { phone });
  }, [showPanel]);
  useEffect(() => (hasPage ? followBrowserBack() : undefined), []);

  return (
    <>
      {!isAppClosed && <Fragment key={os}>{children}</Fragment>}
      {hasPage && <PhoneOverlays />}
    </>
  );
}
