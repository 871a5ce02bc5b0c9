import { type ClassSession, endOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';

export const trainee = defineAccountFields({ isTrainingAttended: true, trainingTimings: '' });

export const bookings = defineTable(() => new Map<Account, ClassSession>());

/** A class of the administrator's, so that it is not among the provider's own. */
export const bookedTrainingOf = (world: World, account: Account) => bookings(world).get(account);

/** A seeded transaction tutor has had the training; anyone else has only after a booked one. */
export function trainingStatusOf(world: World, account: Account): 'ATTENDED' | 'REGISTER' | 'NOT_REGISTERED' {
  const booked = bookedTrainingOf(world, account);
  if (booked) return isOver(world, booked) ? 'ATTENDED' : 'REGISTER';
  return account.isTransactionTutor && trainee(account).isTrainingAttended ? 'ATTENDED' : 'NOT_REGISTERED';
}

/** A booked training counts as attended once it is over. */
export function hasAttendedTraining(world: World, account: Account) {
  const booked = bookedTrainingOf(world, account);
  return trainee(account).isTrainingAttended || (booked !== undefined && isOver(world, booked));
}

const isOver = (world: World, session: ClassSession) => world.clock.now() >= endOf(session);
