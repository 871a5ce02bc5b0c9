import { settings } from '../settings';
import { serverPaths, uploadServicePaths, webPagePaths } from './endpointPaths';

/** Every address that the app asks for, by constant name. */
export const ApiEndpoints = {
  ...under(settings.SERVER_BASE_URL, serverPaths),
  ...under(settings.TARVEX_SERVER_URL, uploadServicePaths),
  ...webPagePaths,
  SUPPORT_PAGE_VERIFY_ENQUIRY: settings.SUPPORT_PAGE_VERIFY_ENQUIRY,
};

function under<Name extends string>(base: string, paths: Record<Name, string>) {
  const addresses = Object.entries<string>(paths).map(([name, path]) => [name, base + path]);
  return Object.fromEntries(addresses) as Record<Name, string>;
}
