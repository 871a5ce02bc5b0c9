import { settings } from '@/services/settings';
import { isBookingDone } from './bookingPage';

const SITE = settings.SERVER_BASE_URL;

test.each([
  [`${SITE}/register/providerDashboard`, true],
  [`${SITE}/register/providerDashboard?_lt=1#top`, true],
  [`${SITE}/login?next=/register/providerDashboard`, false],
  [`${SITE}/login#/register/providerDashboard`, false],
  [`${SITE}/register/providerDashboardHelp`, false],
  ['https://elsewhere.example/register/providerDashboard', false],
  [`${SITE}@elsewhere.example/register/providerDashboard`, false],
])('%s ends the booking: %s', (address, isDone) => {
  expect(isBookingDone(address)).toBe(isDone);
});
