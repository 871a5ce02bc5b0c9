import type { Page } from '@playwright/test';
import type { phone } from '@/platform/pretend/phone';
import type { LoginReply } from '@/services/account/types';

/** An object of the page, with every method answering later. */
type Remote<Methods> = {
  [Name in keyof Methods]: Methods[Name] extends (...given: infer Given) => infer Result
    ? (...given: Given) => Promise<Awaited<Result>>
    : never;
};

export type Phone = Remote<typeof phone>;

export type App = Remote<{
  /** Stores the session and runs the first-screen decision. */
  signIn(reply: LoginReply): void;
  /** Waits for the first screen, then opens the route. */
  navigate(name: string, params?: object): void;
  /** The name of every route. */
  routes(): string[];
  /** The names of the open screens, the topmost last. */
  stack(): string[];
}>;

export const phoneOf = (page: Page) => remote<Phone>(page, 'phone');
export const appOf = (page: Page) => remote<App>(page, 'brivolo');

/** Waits until the loading screen has picked a screen. */
export async function untilFirstScreen(page: Page) {
  await page.waitForFunction(() => {
    const [first] = Reflect.get(window, 'brivolo')?.stack() ?? [];
    return first !== undefined && first !== 'AuthLoadingScreen';
  });
}

function remote<Methods extends object>(page: Page, globalName: string): Methods {
  async function call(method: string, given: unknown[]) {
    if (page.url() === 'about:blank') await page.goto('/');
    await page.waitForFunction((name) => name in window, globalName);
    // The loading screen's decision would replace a screen that was opened before it.
    if (method === 'navigate') await untilFirstScreen(page);
    return page.evaluate(
      async ({ globalName, method, given }) => {
        const result = await Reflect.get(window, globalName)[method](...given);
        // Chromium holds this promise weakly. If it settles while React draws what the call has caused, a
        // garbage collection takes the answer with it. So it settles in a task of its own, and not by a
        // timer, which a walk may have stopped.
        const { port1, port2 } = new MessageChannel();
        await new Promise((resolve) => {
          port1.onmessage = resolve;
          port2.postMessage(null);
        });
        port1.close();
        return result;
      },
      { globalName, method, given },
    );
  }

  return new Proxy({} as Methods, {
    // With a `then`, whoever awaits the object would take it for a promise.
    get: (_, method) =>
      typeof method === 'string' && method !== 'then'
        ? (...given: unknown[]) => call(method, given)
        : undefined,
  });
}
