import type { OpenParams, RouteRows } from '@/services/navigation/routes';

export type AppRoutes = {
  AuthLoadingScreen: { fromSignup?: boolean };
  FullScreenVideoView: OpenParams;
  VideoPlayer: OpenParams;
};

export const appRoutes: RouteRows<AppRoutes> = {
  AuthLoadingScreen: { stack: 'Loading', header: 'noHeaderStyle' },
  FullScreenVideoView: { stack: 'either', header: 'noHeaderStyle' },
  VideoPlayer: { stack: 'App', header: 'noHeaderStyle' },
};
