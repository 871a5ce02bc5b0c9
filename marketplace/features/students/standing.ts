import { hoursOf, type Student, shownPhoneNumber } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';

/** Until something is paid, the free hours are the completed ones. */
export function courseHoursOf(world: World, student: Student) {
  const { bought, used, free, left } = hoursOf(world, student);
  return { completed: bought > 0 ? used : free, paid: bought, hasNoneLeft: bought > 0 && left === 0 };
}

/** Empty where calls go through a masked number. The provider knows those whom they added themselves. */
export function phoneOf(account: Account, { enquiry, person }: Student) {
  if (!enquiry) return person.phone;
  return account.isTransactionTutor ? '' : shownPhoneNumber(enquiry);
}
