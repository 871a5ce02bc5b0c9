import type { PlanPackage, PromotionItem } from '@/membership/shared/packages';
import { HttpError } from '../../core/feature';
import type { Account } from '../../world/accounts';

/** What the marketplace sells. Its id travels as `pricingPlanId`; prices are before tax. */
export interface Product {
  id: number;
  kind:
    | 'package'
    | 'higherTier'
    | 'coins'
    | 'discountedCoins'
    | 'partnership'
    | 'monthlyPartnership'
    | 'free';
  name: string;
  price: number;
  /** Struck through; the same as the price where there is no offer. */
  listPrice: number;
  coins: number;
  adCredits: number;
  /** A higher tier has no months of its own: it takes over the days that are left. */
  plan: { tier: string; months: number } | null;
}

type Sold = [id: number, price: number, listPrice: number, coins: number];

function product(kind: Product['kind'], name: string, sold: Sold, plan: Product['plan'] = null): Product {
  const [id, price, listPrice, coins] = sold;
  const adCredits = plan?.tier === 'BUSINESS' ? 250 * plan.months : 0;
  return { id, kind, name, price, listPrice, coins, adCredits, plan };
}

const tierPackage = (tier: string, months: number, ...sold: Sold) =>
  product('package', tier, sold, { tier, months });
const pack = (kind: Product['kind'], ...sold: Sold) => product(kind, `${sold[3]} Brivolo Coins`, sold);
const starter = (kind: Product['kind'], months: number, ...sold: Sold) =>
  product(kind, 'Starter Plan', sold, { tier: 'STARTER', months });

const PRODUCTS = [
  tierPackage('STARTER', 3, 101, 2000, 2000, 510),
  tierPackage('STARTER', 6, 102, 3556, 4000, 1020),
  tierPackage('STARTER', 12, 103, 6400, 8000, 2040),
  tierPackage('PRO', 3, 111, 3500, 3500, 1050),
  tierPackage('PRO', 6, 112, 6299, 7000, 2100),
  tierPackage('PRO', 12, 113, 11_200, 14_000, 4200),
  tierPackage('BUSINESS', 3, 121, 5500, 5500, 1800),
  tierPackage('BUSINESS', 6, 122, 9900, 11_000, 3600),
  tierPackage('BUSINESS', 12, 123, 17_600, 22_000, 7200),
  tierPackage('GOLD', 3, 131, 3000, 3000, 600),
  tierPackage('GOLD', 6, 132, 5400, 6000, 600),
  tierPackage('GOLD', 12, 133, 9600, 12_000, 600),
  tierPackage('PLATINUM', 3, 151, 5000, 5000, 1200),
  tierPackage('PLATINUM', 6, 152, 9000, 10_000, 2400),
  tierPackage('PLATINUM', 12, 153, 16_000, 20_000, 4800),
  product('higherTier', 'PRO', [141, 1500, 1500, 540], { tier: 'PRO', months: 0 }),
  product('higherTier', 'BUSINESS', [142, 3025, 3025, 750], { tier: 'BUSINESS', months: 0 }),
  product('higherTier', 'PLATINUM', [143, 2000, 2000, 600], { tier: 'PLATINUM', months: 0 }),
  pack('coins', 201, 500, 500, 250),
  pack('coins', 202, 999, 1200, 600),
  pack('coins', 203, 1999, 2600, 1300),
  pack('discountedCoins', 211, 800, 1600, 800),
  starter('partnership', 3, 301, 1500, 1500, 1000),
  starter('monthlyPartnership', 1, 311, 500, 500, 500),
  starter('monthlyPartnership', 12, 312, 4800, 6000, 500),
  product('free', 'Basic Tutor Account', [401, 0, 0, 0]),
];

export const productsOf = (kind: Product['kind']) => PRODUCTS.filter((sold) => sold.kind === kind);

export function productWithId(id: number | undefined): Product {
  const found = PRODUCTS.find((sold) => sold.id === id);
  if (!found) throw new HttpError(404, 'No such plan');
  return found;
}

/** Sold as a pack, a monthly plan brings the coins of all its months at once. */
export const packCoinsOf = ({ kind, coins, plan }: Product) =>
  kind === 'monthlyPartnership' ? coins * (plan?.months ?? 1) : coins;

/** All is charged in rupees. Abroad the app shows the provider's own currency, a unit of which is 100 rupees here. */
export const unitOf = (account: Account | undefined) => (account?.isInternationalTutor ? 100 : 1);

export const inOwnCurrency = (account: Account | undefined, price: number) => price / unitOf(account);

export const plainAmount = (price: number) => (Number.isInteger(price) ? String(price) : price.toFixed(2));

export const writtenPrice = (price: number) => price.toLocaleString('en-IN');

/** A tier has three durations. None is marked `active`. The prices are in rupees unless a `buyer` is given. */
export function packagesOf(tier: string, buyer?: Account): PlanPackage[] {
  const written = (price: number) => writtenPrice(inOwnCurrency(buyer, price));
  return productsOf('package')
    .filter(({ plan }) => plan?.tier === tier)
    .map(({ id, plan, coins, adCredits, price, listPrice }) => ({
      pricingPlanId: id,
      month: plan?.months,
      coins,
      adCredits,
      amount: written(price),
      promoOfferAmount: listPrice === price ? '0' : written(listPrice),
    }));
}

/** The id of the move up to a tier. */
export const higherTierId = (tier: string) =>
  productsOf('higherTier').find(({ plan }) => plan?.tier === tier)?.id;

interface Promotion {
  code: string;
  /** Without one, the code is advertised nowhere. */
  banner?: string;
  amountOff?: number;
  coins?: number;
  months?: number;
  refusalFor?(sold: Product): string | false;
}

const PROMOTIONS: Promotion[] = [
  {
    code: 'SAVE100',
    amountOff: 100,
    banner: '<span>₹100 off</span> on any plan or pack with <span>SAVE100</span>',
  },
  {
    code: 'COINS50',
    coins: 50,
    banner: '<span>50 extra coins</span> on your purchase with <span>COINS50</span>',
  },
  {
    code: 'YEAR1000',
    amountOff: 1000,
    banner: '<span>₹1,000 off</span> on a 12-month plan with <span>YEAR1000</span>',
    refusalFor: ({ plan }) => plan?.months !== 12 && 'This code is valid for 12-month plans only.',
  },
  { code: 'MONTHFREE', months: 1, refusalFor: ({ plan }) => !plan && 'This code is valid for plans only.' },
  {
    code: 'PRO500',
    amountOff: 500,
    refusalFor: ({ id }) => id !== 112 && 'This code is valid for 6 months of Pro only.',
  },
  { code: 'SUMMER', refusalFor: () => 'This promo code has expired.' },
];

export const advertisedPromotions = (): PromotionItem[] =>
  PROMOTIONS.flatMap(({ code, banner }) =>
    banner ? [{ promotionCode: code, textOnPricingBanner: banner }] : [],
  );

export function promotionFor(code: string, sold: Product): { promotion?: Promotion; refusal?: string } {
  const promotion = PROMOTIONS.find((known) => known.code === code.toUpperCase());
  const refusal = promotion ? promotion.refusalFor?.(sold) : 'This promo code is not valid.';
  return refusal ? { refusal } : { promotion };
}
