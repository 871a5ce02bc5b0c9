import { sendMultipart } from './multipart';

/** React Native's names a request once an iPhone has read the file, and stops none without a name. */
class IphoneRequest {
  upload: { onprogress?: (event: object) => void } = {};
  onabort = () => {};
  state: 'reading' | 'sent' | 'stopped' = 'reading';
  open() {}
  setRequestHeader() {}
  send() {}
  hasReadFile() {
    this.state = 'sent';
    this.upload.onprogress?.({ loaded: 1, total: 9 });
  }
  abort() {
    if (this.state === 'sent') this.state = 'stopped';
    this.upload = {};
    this.onabort();
  }
}

test.each(['before', 'after'])(
  'an upload that is cancelled %s the file was read goes nowhere',
  async (when) => {
    const cancelling = new AbortController();
    const request = new IphoneRequest();
    const sending = sendMultipart(
      { url: 'https://brivolo.example/files', headers: {}, parts: [], signal: cancelling.signal },
      new FormData(),
      request as unknown as XMLHttpRequest,
    );
    if (when === 'after') request.hasReadFile();
    cancelling.abort();
    if (when === 'before') request.hasReadFile();
    await expect(sending).rejects.toThrow();
    expect(request.state).toBe('stopped');
  },
);
