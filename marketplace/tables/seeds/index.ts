import { defineTable } from '../../world/world';
import { enquiries } from '../enquiries/table';
import { seedWhenRead } from '../rows';
import { seedBusyProvider } from './busy';
import { seedComingClasses, seedPastClasses } from './classes';
import { seedFees, seedPurchases } from './money';
import { seedStudents } from './students';

const CLASSES_TAUGHT = { tutor: 14, partner: 30, newhome: 54, institute: 22, autoapply: 6 };

// The shared tables start empty and are filled by the changes that handlers use, so that seeds obey every rule.
defineTable((world) => {
  if (world.name === 'empty') return;
  // Enquiries come first: they bring students, demos and fee requests of their own.
  enquiries(world);
  for (const account of world.accounts.all) seedPurchases(world, account);

  for (const [name, taught] of Object.entries(CLASSES_TAUGHT)) {
    const account = world.accounts.named(name);
    const cast = seedStudents(world, account);
    seedFees(world, account, cast, taught);
    seedPastClasses(world, account, cast, taught);
    seedComingClasses(world, account, cast);
    if (name !== 'institute') continue;
    cast.onCourse.confirmation = 'WAITING';
    cast.monthly.confirmation = 'DECLINED';
  }

  if (world.name !== 'busy') return;
  const [tutor, startedAt] = [world.accounts.named('tutor'), world.clock.now()];
  seedWhenRead(world, tutor, () => seedBusyProvider(world, tutor, startedAt));
});
