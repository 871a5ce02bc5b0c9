import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { clock } from '../clock';
import { settings } from '../settings';

const LIFE_SECONDS = 7200;
/** The service refuses a token from the future, and a phone's clock may be ahead. */
const BACKDATED_SECONDS = 30;

/** The meeting SDK's JSON Web Token; nothing in a build without key and secret. Never log it. */
export function generateSignature() {
  const { ZOOM_ISV_APP_KEY: appKey, ZOOM_ISV_APP_SECRET: secret } = settings;
  if (!appKey || !secret) return undefined;
  const iat = Math.round(clock.now() / 1000) - BACKDATED_SECONDS;
  const exp = iat + LIFE_SECONDS;
  const content = [
    { alg: 'HS256', typ: 'JWT' },
    { appKey, iat, exp, tokenExp: exp },
  ]
    .map((part) => base64Url(utf8ToBytes(JSON.stringify(part))))
    .join('.');
  return `${content}.${base64Url(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(content)))}`;
}

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');
