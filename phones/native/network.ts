import WebSocket from 'ws';
import type { Engine } from '../engine';
import type { Untyped } from '../screen/views';
import { formRequest } from './files';
import { SharedObject } from './sharedObject';
import type { Disk } from './storage';

/** Behind `fetch`. */
export function fetchModule({ working }: Engine) {
  class NativeResponse extends SharedObject {
    reply!: Response;
    get status() {
      return this.reply.status;
    }
    get statusText() {
      return this.reply.statusText;
    }
    get url() {
      return this.reply.url;
    }
    get redirected() {
      return this.reply.redirected;
    }
    get _rawHeaders() {
      return [...this.reply.headers];
    }
    text() {
      return working(this.reply.text());
    }
  }
  class NativeRequest extends SharedObject {
    #abort = new AbortController();
    constructor(private response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers, redirect }: Untyped, body?: Uint8Array) {
      // Android's client throws on anything else.
      for (const [name, value] of headers) {
        if (typeof value !== 'string' || /[^\t -~]/.test(value)) throw new Error(`Bad header ${name}`);
      }
      const request = {
        method,
        headers,
        redirect,
        body: body && Buffer.from(body),
        signal: this.#abort.signal,
      };
      this.response.reply = await working(fetch(url, request));
    }
    cancel() {
      this.#abort.abort();
    }
  }
  return { NativeRequest, NativeResponse };
}

/**
 * Behind `XMLHttpRequest`, for texts and an iPhone's files. Android names the request's id; an iPhone is asked for
 * it. The app does not count as busy meanwhile: the chat polls through it, without end, where its web socket is slow
 * to open.
 */
export function requestModule({ emit }: Engine, { files }: Disk) {
  let lastId = 0;
  async function send(id: number, url: string, request: RequestInit) {
    try {
      const reply = await fetch(url, request);
      emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
      emit('didReceiveNetworkData', [id, await reply.text()]);
      emit('didCompleteNetworkResponse', [id, '', false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }
  return {
    sendRequest(...[first, second, id, , data]: Untyped[]) {
      if (typeof first === 'string') return send(id, second, { method: first, body: data?.string });
      const { method, url, headers, data: { string: body, formData } = {} as Untyped } = first;
      second(++lastId);
      if (!formData) return send(lastId, url, { method, body });
      const form = formRequest(
        formData.map(({ headers: own, string, uri }: Untyped) => ({
          headers: own,
          content: string ?? files.get(uri.replace('file://', '')),
        })),
      );
      return send(lastId, url, { method, ...form, headers: { ...headers, ...form.headers } });
    },
  };
}

export function socketModule({ emit }: Engine, switchedOff: AbortSignal) {
  const sockets = new Map<number, WebSocket>();
  switchedOff.addEventListener('abort', () => {
    for (const socket of sockets.values()) socket.terminate();
  });
  return {
    connect(url: string, protocols: string[] | null, _options: object, id: number) {
      const socket = new WebSocket(url, protocols ?? [])
        .on('open', () => emit('websocketOpen', { id, protocol: '' }))
        .on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }))
        .on('close', (code, reason) => emit('websocketClosed', { id, code, reason: String(reason) }))
        .on('error', ({ message }) => emit('websocketFailed', { id, message }));
      sockets.set(id, socket);
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  };
}
