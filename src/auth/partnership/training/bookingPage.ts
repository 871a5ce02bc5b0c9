import { loadUserDetails } from '@/services/account/api';
import { loadLoginToken } from '@/services/links/api';
import { getUrlWithAutoLogInToken } from '@/services/links/InAppBrowser';
import { withQuery } from '@/services/network/query';
import { serverAddress, serverPathOf } from '@/services/network/SafeLink';

/** It holds a login token, and so opens once. */
export async function loadBookingAddress() {
  const { newTutorPartnerCourseId: courseId } = await loadUserDetails();
  const page = serverAddress(withQuery('/course2/newTutorPartnerTraining', { courseId }));
  return getUrlWithAutoLogInToken(page, await loadLoginToken());
}

/** The page ends a booking by leading to the web site's dashboard. A login page names that too, in its query. */
export const isBookingDone = (address: string) =>
  /^\/register\/providerDashboard\/?([?#]|$)/.test(serverPathOf(address) ?? '');
