import { fakeServer, type SeenRequest, settled, signIn } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
import { Refusal } from '@/services/network/RequestError';
import { currentSnackBar } from '@/services/snackBar';
import type { FeeProposal } from '../FeeProposal';
import { firstForm } from '../feeForm';
import { useSendRequest } from './useSendRequest';

const server = fakeServer();

const NONE: FeeProposal = { showProposal: false, previousChargeType: false };
const PENDING: FeeProposal = { showProposal: true, proposal: 7, proposalData: { perClassPricing: 9000 } };
const partPaid = { ...PENDING, proposalData: { ...PENDING.proposalData, paidInstalmet: 1 } };
const FIXED = { previousChargeType: true };
const PAYER = { attendeeId: 5, enquiryId: undefined };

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
  const { result } = renderHook(() => useSendRequest(PAYER, opened));
  const form = { ...firstForm(opened), price: '9000' };
  const send = () => act(() => result.current(form).catch((error) => expect(error).toBeInstanceOf(Refusal)));
  await send();
  server.requests = [];
  pending = latest;
  await send();
  expect(server.requests.filter(({ url }) => !url.includes('Proposal'))).toHaveLength(saves);
  expect(currentSnackBar()?.text ?? '').toContain(told);
});

test.each<[string, fail: (look: SeenRequest) => unknown]>([
  ['is lost', (look) => look.lose()],
  ['has no end', () => jest.advanceTimersByTimeAsync(5_000)],
])(
  'a student who has paid before is asked for a fee though the look for a new payment %s',
  async (_, fail) => {
    jest.useFakeTimers();
    await signIn();
    const opened = { ...NONE, ...FIXED };
    const { result } = renderHook(() => useSendRequest(PAYER, opened));
    await act(async () => (await server.request()).answer({ totalFeeCollected: 500 }));
    await act(async () => {
      result.current({ ...firstForm(opened), price: '9000' }).catch(() => {});
      (await server.request(1)).answer(opened);
      await fail(await server.request(2));
      await settled();
    });
    expect(server.requests.slice(3)).toHaveLength(1);
  },
);
