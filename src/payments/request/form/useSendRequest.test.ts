import { fakeServer, signIn } from '@test/fakeServer';
import { renderHook } from '@testing-library/react-native';
import { currentSnackBar } from '@/services/snackBar';
import type { FeeProposal } from '../FeeProposal';
import { firstForm } from '../feeForm';
import { useSendRequest } from './useSendRequest';

const server = fakeServer();

const NONE: FeeProposal = { showProposal: false, previousChargeType: false };
const PENDING: FeeProposal = { showProposal: true, proposal: 7, proposalData: { perClassPricing: 9000 } };
const partPaid = { ...PENDING, proposalData: { ...PENDING.proposalData, paidInstalmet: 1 } };
const FIXED = { previousChargeType: true };

test.each<[string, opened: FeeProposal, latest: FeeProposal, saves: number, told?: string]>([
  ['the press before has left there', NONE, PENDING, 1],
  ['the press before has left there, with its charge type fixed', NONE, { ...PENDING, ...FIXED }, 1],
  ['was paid at once', NONE, { ...NONE, ...FIXED }, 0],
  ['was paid in part at once', NONE, { ...partPaid, ...FIXED }, 0],
  ['was paid while it was edited', PENDING, { ...NONE, ...FIXED }, 0, 'has paid'],
  ['was cancelled while it was edited', PENDING, NONE, 0, 'cancelled'],
  ['was paid in part while it was edited', PENDING, partPaid, 0],
  ['is edited after its first instalment', partPaid, partPaid, 1],
])('a fee request that %s', async (_, opened, latest, saves, told = '') => {
  await signIn();
  let pending = opened;
  server.answerWith = ({ url }) => (url.includes('Proposal') ? pending : { success: false });
  const { result } = renderHook(() => useSendRequest({ attendeeId: 5, enquiryId: undefined }, opened));
  const form = { ...firstForm(opened), price: '9000' };
  const send = () => result.current(form).catch(() => undefined);
  await send();
  server.requests = [];
  pending = latest;
  await send();
  expect(server.requests.filter(({ url }) => !url.includes('Proposal'))).toHaveLength(saves);
  expect(currentSnackBar()?.text ?? '').toContain(told);
});
