import { HttpError } from '../core/feature';
import { type AccountName, namedAccounts } from './namedAccounts';

export const PASSWORD = 'brivolo123';
export const HOME_COUNTRY_ID = 99;

/** A field that travels in a reply has the name that it has there. */
const ordinaryAccount = {
  password: PASSWORD,
  role: 'PROVIDER',
  memberType: 'PROVIDER',
  providerType: 'INDIVIDUAL' as 'INDIVIDUAL' | 'COMPANY',
  countryId: HOME_COUNTRY_ID,
  isInternationalTutor: false,
  isPhoneVerified: true,
  isEmailVerified: true,
  showTempPwd: false,

  memberEnabled: true,
  isAccountDeactivated: false,
  profileStatus: 'ACTIVE',
  nextStep: 'DASHBOARD',
  /** While it is given, the app goes by `profileStatus` and not by `nextStep`. */
  completeProfileUrl: '',

  tutorType: 'ASPIRING_TUTOR',
  isTransactionTutor: false,
  isUnderTrainingMode: false,
  autoAppliedOn: false,
  toShowNewDashboard2: false,
  showGetStarted: false,
  needRenewForCertification: false,

  coins: 420,
  showCoins: true,
  paymentPlanType: 'RETAIL',
  /** The plan that the member has or had last; null without any. */
  presentTier: 'STARTER' as string | null,
  /** Null lets it follow from the plan and the coins. */
  buttonText: null as string | null,
  buttonLink: 'provider/makePayment',
  isUserPartOfRolloutTest: false,
  isUserPartofNewMonthlyPlans: false,
  streakDays: 0,

  showNPSForm: false,
  toShowAppReviewPopUp: false,
  appReviewed: false,
  isNoThanks: false,
  remindMeLaterDate: null as string | null,
  enableGoogleChat: false,
  activateChat: false,
};

interface Identity {
  /** What tests and the doors call it. */
  name: string;
  about: string;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
}

export type Account = typeof ordinaryAccount & Identity & { memberId: number };
export type AccountSeed = Partial<typeof ordinaryAccount> & Identity;

const featureFields: { ordinary: object; named: Record<string, object | undefined> }[] = [];

/**
 * Adds a feature's own fields to every account, where `PATCH /dev/accounts/NAME` reaches them too:
 * `const bonus = defineAccountFields({ isBonusHidden: false }, { free: { isBonusHidden: true } })`,
 * then `bonus(account).isBonusHidden`.
 */
export function defineAccountFields<Fields extends object>(
  ordinary: Fields,
  named: Partial<Record<AccountName, Partial<NoInfer<Fields>>>> = {},
): (account: Account) => Account & Fields {
  featureFields.push({ ordinary, named });
  return (account) => account as Account & Fields;
}

export const fullName = ({ firstName, lastName }: Account) => `${firstName} ${lastName}`.trim();

const FIRST_MEMBER_ID = 1001;

export class Accounts {
  readonly all: Account[] = [];

  constructor() {
    for (const [name, seed] of Object.entries(namedAccounts)) {
      const mobileNumber = String(9876500001 + this.all.length);
      this.add({ name, email: `${name}@brivolo.example`, mobileNumber, ...seed });
    }
  }

  add(seed: AccountSeed): Account {
    const account = { memberId: FIRST_MEMBER_ID + this.all.length, ...ordinaryAccount, ...seed };
    for (const { ordinary, named } of featureFields) {
      Object.assign(account, structuredClone({ ...ordinary, ...named[seed.name] }));
    }
    this.all.push(account);
    return account;
  }

  named(name: AccountName | (string & {})): Account {
    const account = this.all.find((candidate) => candidate.name === name);
    if (!account) throw new HttpError(404, `No account is named "${name}"`);
    return account;
  }

  withId(memberId: number | undefined): Account | undefined {
    return this.all.find((account) => account.memberId === memberId);
  }

  /** By e-mail address or phone number. */
  withContact(contact: string): Account | undefined {
    const wanted = contact.toLowerCase();
    if (wanted === '') return undefined;
    return this.all.find(({ email, mobileNumber }) => [email.toLowerCase(), mobileNumber].includes(wanted));
  }
}
