import { type Feature, HttpError } from '../../core/feature';
import { bankAccount, payee, payInstalment, pendingRequestOf, students } from '../../tables';
import { oneStudent } from './oneStudent';
import { requests } from './requests';
import { summary } from './summary';

export const payments: Feature = {
  endpoints: { ...requests, ...oneStudent, ...summary },

  doors: {
    /** The student pays the next open instalment. */
    'POST /dev/students/:id/pay': ({ world, params }) => {
      const student = students.withId(world, params.number('id'));
      const request = pendingRequestOf(world, student);
      const account = world.accounts.all.find(({ memberId }) => memberId === student.memberId);
      if (!request || !account) throw new HttpError(409, 'This student has nothing to pay');
      return payInstalment(world, account, request);
    },
  },

  pageActions: [
    {
      label: 'Add a bank account',
      isOffered: ({ path, account }) =>
        /^\/paymentCollection\/(addB|b)ankAccountDetails$/.test(path) && !payee(account).bankAccount,
      run: ({ world, account }) => {
        payee(account).bankAccount = { ...bankAccount, addedAt: world.clock.now() };
        return 'Your bank account has been added.';
      },
    },
    {
      label: 'Enter a GSTIN',
      isOffered: ({ path, account }) => path === '/billing/gstDetailPage' && !payee(account).hasGstNumber,
      run: ({ account }) => {
        payee(account).hasGstNumber = true;
        return 'Your GSTIN has been saved.';
      },
    },
  ],
};
