import { useNavigationState } from '@react-navigation/native';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import type { RouteName } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen } from '@/services/navigation/screenHooks';
import { signOut } from '@/services/session/signOut';
import { NotBuiltYet, WhiteButton } from '@/widgets';

/** Stands for a route whose screen is not built yet. */
export function StubScreen({ name }: { name: RouteName }) {
  const wayOut = useWayOut();
  return (
    <NotBuiltYet name={name}>
      <WhiteButton onPress={wayOut.onPress}>{wayOut.label}</WhiteButton>
    </NotBuiltYet>
  );
}

/** Back, or where the screen stands alone, out. */
export function useWayOut() {
  const close = useCloseScreen();
  const isAlone = useNavigationState((state) => state.routes.length === 1);
  // Home was discarded to open this screen of the other stack, but the provider is still signed in.
  const isFromHome = useNavigationState(
    ({ routes: [first] }) => Reflect.get(first?.params ?? {}, 'fromDashboard') === true,
  );
  const leadsHome = isAlone && isFromHome;
  const goHome = () => navigate('DashboardNavigationDrawer');
  useBackPress(() => {
    if (leadsHome) goHome();
    return leadsHome;
  });
  if (leadsHome) return { label: 'Go back', onPress: goHome };
  return isAlone
    ? { label: 'Log out', onPress: () => inBackground(signOut({ tellServer: true })) }
    : { label: 'Go back', onPress: close };
}
