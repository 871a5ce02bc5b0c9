import { createQueue } from './queue';

type Answer = Promise<{ granted: boolean }>;

/**
 * Android takes one request for a permission at a time. The answer to one that overlaps another is lost, and Expo's
 * modules wait for it before they ask for anything else.
 */
export const askInTurn = createQueue();

/** Expo's modules also ask for what is allowed already. */
export const isAllowed = async (check: () => Answer, request: () => Answer) =>
  (await check()).granted || (await askInTurn(request)).granted;
