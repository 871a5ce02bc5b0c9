import type { ComponentType } from 'react';

/** Route name to its parameters. Each feature adds its own in its `routes.ts`; the app joins them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging in app/routeTable.ts
export interface RouteParams {}

export type RouteName = keyof RouteParams;

/** The parameters of a route that needs none. */
export type NoParams = Record<string, never>;

/** Numbers from lists, texts from links and push messages. */
export type Id = number | string;

/** Any parameter may be missing: a screen can be opened by its name alone. */
export type ScreenProps<Name extends RouteName> = { params: Partial<RouteParams[Name]> };

/** Parameters may be left out where the route requires none. */
export type ParamsArgument<Name extends RouteName> =
  Record<string, never> extends RouteParams[Name]
    ? [params?: RouteParams[Name]]
    : [params: RouteParams[Name]];

/** A route that can be opened without parameters. */
export type PlainRouteName = {
  [Name in RouteName]: NoParams extends RouteParams[Name] ? Name : never;
}[RouteName];

/** A route with its parameters, as a row of a table holds it. */
export type RouteTarget = {
  [Name in RouteName]: { route: Name } & (NoParams extends RouteParams[Name]
    ? { params?: RouteParams[Name] }
    : { params: RouteParams[Name] });
}[RouteName];

/** `App` is the signed-in stack, `Auth` that of sign-in and onboarding. Only one is alive at a time. */
type StackName = 'App' | 'Auth';

export type HeaderPreset =
  | 'noHeaderStyle'
  | 'navigationOptionWithBack'
  | 'navigationOptionWithBackNoElevation'
  | 'navigationOptionWithLogo'
  | 'default';

export type RouteRow<Params = Record<string, unknown>> = {
  /** `navigationOptionWithBack`, where none is named. */
  header?: HeaderPreset;
  /** Whom or what the screen is about: a parameter, or how to find it in them. */
  subject?: (keyof Params & string) | ((params: Partial<Params>) => Id | null | undefined);
  /** The stack's first screen: nothing ever lies under it, whichever of its names opens it. */
  isStackRoot?: true;
  /** Leads to a payment, and closes once that is made. */
  isCheckout?: true;
  /** Somebody waits at the other end, so nothing that comes from outside closes it. */
  isCall?: true;
  /** What lies under it is finished with, so an iPhone's swipe must not lead there. */
  noSwipeBack?: true;
  /** Parameters that are an order rather than a fact, and so do not outlast the next return. */
  momentary?: (keyof Params & string)[];
} & (
  | {
      /** `App`, where none is named. */
      stack?: StackName | 'either';
      /** Loaded on first use. */
      screen: () => Promise<ComponentType<{ params: Partial<Params> }>>;
    }
  // The navigator draws the loading screen itself: nothing is fetched before it.
  | { stack: 'Loading'; screen?: never }
);

export type RouteRows<Routes> = { [Name in keyof Routes]: RouteRow<Routes[Name]> };

/** What a detail screen hands back to the list it came from. Lists find the row by `id`. */
export type BackInfo = { itemIndex?: number; id: number | string; type: 'read' | 'contacted' | 'archive' };

export type UpdateStateOnBack = (info?: BackInfo) => void;
