import type { NoParams, RouteRows } from '@/services/navigation/routes';

export type AppRoutes = {
  AuthLoadingScreen: NoParams;
  FullScreenVideoView: { url: string };
  /** Part of the documented interface. Nothing here uses it yet. */
  VideoPlayer: { url: string; headerTitle?: string };
};

export const appRoutes: RouteRows<AppRoutes> = {
  AuthLoadingScreen: { stack: 'Loading', header: 'noHeaderStyle' },
  FullScreenVideoView: {
    stack: 'either',
    header: 'noHeaderStyle',
    screen: () => import('@/widgets/video/videoScreens').then((m) => m.FullScreenVideoView),
  },
  VideoPlayer: {
    header: 'noHeaderStyle',
    screen: () => import('@/widgets/video/videoScreens').then((m) => m.VideoPlayer),
  },
};
