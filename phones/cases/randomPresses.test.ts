import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Doors } from '../../e2e/harness/doors';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import type { PhoneSystem } from '../../scripts/lib/phoneBuild';
import { onPhones } from '../onPhones';

const PRESSES = Number(process.env.PRESSES ?? 100);
const FIRST_SEED = Number(process.env.SEED ?? 1);

const RUNS: [AccountName, PhoneSystem][] = [
  ['tutor', 'android'],
  ['partner', 'ios'],
  ['newhome', 'android'],
  ['institute', 'ios'],
  ['free', 'android'],
  ['autoapply', 'ios'],
];

const TROUBLES = ['late', { drop: true }, { drop: 'reply' }, { status: 500 }] as const;

for (const [place, [account, system]] of RUNS.entries()) {
  const seed = FIRST_SEED + place;
  onPhones(
    `${PRESSES} random presses as ${account}, seed ${seed}`,
    async ({ marketplace, signedInAs }) => {
      const random = randomFrom(seed);
      const oneOf = <Value>(values: readonly Value[]) =>
        values[Math.floor(random() * values.length)] as Value;
      const phone = await signedInAs(account);
      const done: string[] = [];
      let late: (() => void)[] = [];
      let sheets = 0;

      async function makeTrouble() {
        const asked = (await marketplace.requests()).map(({ endpoint }) => endpoint);
        const endpoint = oneOf([...new Set(asked)].sort());
        const trouble = oneOf(TROUBLES);
        done.push(`(the next answer of ${endpoint}: ${JSON.stringify(trouble)})`);
        if (trouble === 'late') late.push(marketplace.hold(endpoint));
        else await marketplace.next(endpoint, trouble);
      }

      function endDelays() {
        for (const release of late) release();
        late = [];
      }

      async function hearNews() {
        const typed = phone.typedTexts();
        done.push('(a student writes)');
        await marketplace.door('POST /dev/chats/write', { account });
        await phone.collectPushes(marketplace);
        await phone.settle(late.length);
        assert.deepEqual(phone.typedTexts(), typed, 'News changed what was typed');
      }

      /** The gateway's sheet covers everything else. */
      function closePaymentSheet() {
        const opened = phone.asked.filter(({ call }) => call === 'RNRazorpayCheckout.open').length;
        if (opened > sheets) phone.emit('Razorpay::PAYMENT_ERROR', { code: 0 });
        sheets = opened;
      }

      try {
        for (let press = 0; press < PRESSES; press += 1) {
          const luck = random();
          if (luck < 0.1) await makeTrouble();
          else if (luck < 0.2) await hearNews();
          else if (luck < 0.3) endDelays();
          const page = phone.app().stack().at(-1);
          done.push(`${page}: ${luck > 0.95 ? phone.back() : phone.pressAnything(oneOf)}`);
          await phone.settle(late.length);
          closePaymentSheet();
        }
        endDelays();
        await marketplace.clearNext();
        await phone.settle();
        await untilQuiet(marketplace);
      } catch (error) {
        const asked = (await marketplace.requests()).slice(-10).map(({ endpoint }) => endpoint);
        const story = [
          (error as Error).message,
          'This had been done:',
          ...done,
          `Last requests: ${asked.join()}`,
        ];
        throw new Error(story.join('\n'));
      }
    },
    [system],
  );
}

async function untilQuiet(marketplace: Doors) {
  for (let second = 0; ; second += 1) {
    await marketplace.clearRequests();
    await sleep(1000);
    if ((await marketplace.requests()).length === 0) return;
    assert.ok(second < 10, 'Requests go on while nobody presses');
  }
}

/** The same numbers for the same seed. */
function randomFrom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
