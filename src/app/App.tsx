import { PhoneShell } from '@/platform/PhoneShell';
import { useAccount } from '@/services/account/storedAccount';
import { isDevelopment } from '@/services/settings';
import { AppRoot } from './AppRoot';
import { exposeAppToWalks } from './exposeAppToWalks';
import { connectPanel, panelActions } from './GalleryHost';

if (isDevelopment) exposeAppToWalks();

// One element for good, so that a change of the account does not draw the whole app again.
const root = <AppRoot />;

export function App() {
  const { user } = useAccount();
  return (
    <PhoneShell
      showPanel={isDevelopment}
      panelActions={panelActions}
      connectPanel={connectPanel}
      isSignedOut={!user}
    >
      {root}
    </PhoneShell>
  );
}
