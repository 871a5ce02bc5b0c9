import { PhoneShell } from '@/platform/PhoneShell';
import { isDevelopment } from '@/services/settings';
import { AppRoot } from './AppRoot';
import { exposeAppToWalks } from './exposeAppToWalks';
import { galleryActions } from './GalleryHost';

if (isDevelopment) exposeAppToWalks();

export function App() {
  return (
    <PhoneShell showPanel={isDevelopment} panelActions={galleryActions}>
      <AppRoot />
    </PhoneShell>
  );
}
