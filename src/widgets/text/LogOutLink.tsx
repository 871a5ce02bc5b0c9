import { inBackground } from '@/services/log';
import { signOut } from '@/services/session/signOut';
import { Theme } from '@/theme';
import { LinkText } from './LinkText';

/** For a page without home below it. Nobody else could sign in on the phone otherwise. */
export const LogOutLink = () => (
  <LinkText
    onPress={() => inBackground(signOut({ tellServer: true }), 'Signing out')}
    style={{ paddingHorizontal: Theme.SPACE_LARGE }}
  >
    Logout
  </LinkText>
);
