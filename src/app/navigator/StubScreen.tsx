import { useNavigationState } from '@react-navigation/native';
import { inBackground } from '@/services/log';
import type { RouteName } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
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
  return isAlone
    ? { label: 'Log out', onPress: () => inBackground(signOut({ tellServer: true })) }
    : { label: 'Go back', onPress: close };
}
