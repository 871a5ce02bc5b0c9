import { isIos } from '../device';
import { changeSettings } from '../pretend/phoneState';
import { sendMultipart } from './multipart';

/** React Native's stops no request without a name, which an iPhone gives it once the file is read. */
class PhoneRequest {
  upload: { onprogress?: (event: object) => void } = {};
  onabort = () => {};
  state: 'reading' | 'sent' | 'stopped' = 'reading';
  open() {}
  setRequestHeader() {}
  send() {
    if (!isIos()) this.state = 'sent';
  }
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

test.each([
  ['ios', 'before the file was read'],
  ['ios', 'after it'],
  ['android', 'at once'],
] as const)('on %s an upload that is cancelled %s goes nowhere', async (os, when) => {
  changeSettings({ os });
  const cancelling = new AbortController();
  const request = new PhoneRequest();
  const sending = sendMultipart(
    { url: 'https://brivolo.example/files', headers: {}, parts: [], signal: cancelling.signal },
    new FormData(),
    request as unknown as XMLHttpRequest,
  );
  if (when === 'after it') request.hasReadFile();
  cancelling.abort();
  if (when === 'before the file was read') request.hasReadFile();
  await expect(sending).rejects.toThrow();
  expect(request.state).toBe('stopped');
});
