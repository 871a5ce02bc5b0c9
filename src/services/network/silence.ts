import { clock } from '../clock';

/** When the oldest request was sent since which none has been answered, or has failed at once. */
export const silence = { since: undefined as number | undefined };

/** Whoever has many requests to make can then spare the provider the wait for each. */
export const isServerSilent = () => clock.now() - (silence.since ?? clock.now()) >= 60_000;
