import type { AcceptedLogin } from '@/services/account/types';
import { beginSession } from '@/services/session/beginSession';
import { dismissSnackBar } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';

export type SeenRequest = {
  url: string;
  headers: Record<string, string>;
  body?: Record<string, unknown>;
  /** A text is sent as it is, anything else as JSON. */
  answer(body?: unknown, status?: number): void;
  lose(): void;
};

/**
 * Call once in a test file. Before each test: nobody is signed in, and every request waits in `requests`
 * until the test answers it, or is answered at once with what `answerWith` says.
 */
export function fakeServer() {
  const server = {
    requests: [] as SeenRequest[],
    answerWith: undefined as ((request: SeenRequest) => unknown) | undefined,
    /** The request of that number, once everything that was under way has been sent. */
    async request(number = 0) {
      await settled();
      const request = server.requests[number];
      if (!request) throw new Error(`Only ${server.requests.length} requests were sent`);
      return request;
    },
  };

  // Whatever still waits for its time to run out would keep the test's process alive.
  const sent: SeenRequest[] = [];
  afterAll(async () => {
    for (const request of sent) request.lose();
    await settled();
    dismissSnackBar();
  });

  beforeEach(async () => {
    server.requests = [];
    server.answerWith = undefined;
    dismissSnackBar();
    await StorageUtils.clearStorage();
    jest.spyOn(globalThis, 'fetch').mockImplementation(
      (url, options) =>
        new Promise((resolve, reject) => {
          const request: SeenRequest = {
            url: String(url),
            headers: (options?.headers ?? {}) as Record<string, string>,
            body: options?.body ? JSON.parse(String(options.body)) : undefined,
            answer: (body = {}, status = 200) =>
              resolve(new Response(typeof body === 'string' ? body : JSON.stringify(body), { status })),
            lose: () => reject(new TypeError('Network request failed')),
          };
          options?.signal?.addEventListener('abort', request.lose);
          server.requests.push(request);
          sent.push(request);
          if (server.answerWith) request.answer(server.answerWith(request));
        }),
    );
  });

  return server;
}

export function signIn(userid = 7, reply: Partial<AcceptedLogin> = {}) {
  return beginSession({ accessToken: `token-${userid}`, ...reply, user: { userid, ...reply.user } });
}

const realSetImmediate = setImmediate;

/** Lets every promise that can go on do so; also under fake timers. */
export function settled() {
  return new Promise((resolve) => realSetImmediate(resolve));
}
