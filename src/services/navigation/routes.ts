import type { ComponentType } from 'react';

/** Route name to its parameters. Each feature adds its own in its `routes.ts`; the app joins them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging in app/routeTable.ts
export interface RouteParams {}

export type RouteName = keyof RouteParams;

/** The parameters of a route that needs none. */
export type NoParams = Record<string, never>;

/** The parameters of a route whose screen is not built yet. */
export type OpenParams = Record<string, unknown>;

export type ScreenProps<Name extends RouteName> = { params: RouteParams[Name] };

/** Parameters may be left out where the route requires none. */
export type ParamsArgument<Name extends RouteName> =
  Record<string, never> extends RouteParams[Name]
    ? [params?: RouteParams[Name]]
    : [params: RouteParams[Name]];

/** `App` is the signed-in stack, `Auth` that of sign-in and onboarding. Only one is alive at a time. */
export type StackName = 'Loading' | 'App' | 'Auth';

export type HeaderPreset =
  | 'noHeaderStyle'
  | 'navigationOptionWithBack'
  | 'navigationOptionWithBackNoElevation'
  | 'navigationOptionWithLogo'
  | 'default';

export type RouteRow<Params = OpenParams> = {
  stack: StackName | 'either';
  header: HeaderPreset;
  /** Loaded on first use. A route without one shows a stub that names it. */
  screen?: () => Promise<ComponentType<{ params: Params }>>;
  /** The parameter that says whom or what the screen is about. */
  subject?: keyof Params & string;
  /** The stack's first screen: nothing ever lies under it, whichever of its names opens it. */
  isStackRoot?: true;
  /** Parameters that are an order rather than a fact, and so do not outlast the next return. */
  momentary?: (keyof Params & string)[];
};

export type RouteRows<Routes> = { [Name in keyof Routes]: RouteRow<Routes[Name]> };

/** What a detail screen hands back to the list it came from. Lists find the row by `id`. */
export type BackInfo = { itemIndex?: number; id: number | string; type: 'read' | 'contacted' | 'archive' };

export type UpdateStateOnBack = (info?: BackInfo) => void;
