import { isIos } from '@/platform/device';
import { appVersionCode, settings } from '../settings';
import { StorageUtils } from '../storage/StorageUtils';
import { ApiEndpoints } from './ApiEndpoints';
import { type RequestParams, withQuery } from './query';
import { hasOrigin } from './SafeLink';

export type RequestMethod = 'GET' | 'POST';
export type RequestObject = {
  url: string;
  method: RequestMethod;
  headers: Record<string, string>;
  body?: string;
};

/** What a JSON request says of the app, whoever is signed in. */
export const APP_HEADERS = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'cache-control': 'no-cache',
  source: settings.SOURCE,
  appType: settings.APP_TYPE,
};

/** The only place that shapes the headers, query and body of a JSON request. */
export async function getRequestObject(
  endPoint: string,
  method: RequestMethod = 'GET',
  params?: RequestParams,
): Promise<RequestObject> {
  const { token, memberId, adminMemberId } = await readIdentity(endPoint);
  const isVisitor = !memberId || endPoint === ApiEndpoints.REGISTER_DEVICE;
  const headers = {
    ...APP_HEADERS,
    'X-Auth-Token': token ?? 'null',
    iosApp: String(isIos()),
    redirect: 'error',
    appVersion: String(appVersionCode),
    ...(isVisitor ? { visitor: 'true' } : { memberId }),
    ...(!isVisitor && adminMemberId && adminMemberId !== memberId && { adminMemberId }),
  };
  return method === 'GET'
    ? { url: params ? withQuery(endPoint, params) : endPoint, method, headers }
    : { url: endPoint, method, headers, body: params && JSON.stringify(params) };
}

/** Who is asking. Only our own servers are told: some addresses come from replies. */
export async function readIdentity(address: string) {
  if (![settings.SERVER_BASE_URL, settings.TARVEX_SERVER_URL].some((base) => hasOrigin(address, base))) {
    return {};
  }
  const [token, memberId, adminMemberId] = await Promise.all([
    StorageUtils.getAccessToken(),
    StorageUtils.getUserId(),
    StorageUtils.getAdminUserId(),
  ]);
  return { token, memberId, adminMemberId };
}
