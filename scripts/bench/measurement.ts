import type { Browser } from '@playwright/test';
import type { Doors } from '../../e2e/harness/doors';

export interface Bench {
  browser: Browser;
  appUrl: string;
  marketplace: Doors;
  report(what: string, figures: string): void;
}

/** Starts in a fresh default world. */
export type Measurement = (bench: Bench) => Promise<void>;

export const kilobytes = (bytes: number) => `${Math.round(bytes / 1000).toLocaleString('en')} kB`;

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;
