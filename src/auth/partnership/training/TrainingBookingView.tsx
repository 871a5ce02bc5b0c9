import { useRef } from 'react';
import { openLink } from '@/platform/outside/otherApps';
import { WebPage } from '@/platform/viewers/WebPage';
import { useLoaded } from '@/services/hooks/useLoaded';
import { NavigationService } from '@/services/navigation/NavigationService';
import { serverPathOf } from '@/services/network/SafeLink';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { LinkText, LoadFrame, layout } from '@/widgets';
import { isBookingDone, loadBookingAddress } from './bookingPage';

type Props = { bookingDone: () => void; onGiveUp: () => void };

export function TrainingBookingView({ bookingDone, onGiveUp }: Props) {
  const { data: url = '', status, message, reload } = useLoaded(loadBookingAddress);
  // A web view reports one address several times.
  const isDone = useRef(false);

  function watch(address: string) {
    if (isDone.current || !isBookingDone(address)) return;
    isDone.current = true;
    bookingDone();
  }

  return (
    <LoadFrame
      status={status}
      message={message}
      onRetry={reload}
      wayOut={{ label: 'Go back', onPress: onGiveUp }}
    >
      <WebPage
        url={url}
        title="Book a training session"
        runsScripts
        mayOpen={staysInside}
        onNavigate={watch}
      />
      {/* The header of sign-up has no back arrow. */}
      {NavigationService.isHomeOpen() ? null : (
        <LinkText onPress={onGiveUp} style={layout.centred}>
          Go back
        </LinkText>
      )}
    </LoadFrame>
  );
}

function staysInside(address: string) {
  if (serverPathOf(address) !== undefined) return true;
  // Not logged: the failure names the address, which may hold a login token.
  openLink(address).catch(() => showSnackBarMessage('', SOMETHING_WENT_WRONG));
  return false;
}
