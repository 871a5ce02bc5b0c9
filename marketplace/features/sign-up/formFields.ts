/*
 * Feeds the country list and the autocompletes, which need no session, and lets a signed-in member
 * correct a phone number or email address. Both corrections run in the same order: the contact
 * must be the caller's own, the new value well formed and not held by another account, and only
 * then is it stored as unverified and the old code withdrawn. The checks for form and ownership
 * are shared with the other sign-up steps, so changing a rule here changes it there too.
 */
import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { HOME_COUNTRY_ID } from '../../world/accounts';
import { categories, countries, countryWithId, languages, localities, matching } from '../../world/catalogue';
import { userRecord } from '../account/account';

/** What the contact fields and the autocompletes ask for. Sign-up uses them before there is a session. */
export const formFields: Feature = {
  endpoints: handlers({
    GET_COUNTRY_CODE_LIST: () => ({
      countryList: countries.map(({ id, name, countryCode }) => ({
        label: `${name}(+${countryCode})`,
        value: id,
      })),
      indiaId: HOME_COUNTRY_ID,
    }),

    GET_INTERNATIONAL_TUTOR: ({ session }) => {
      // Without a session the home country stands in. The empty object keeps the destructuring
      // from throwing when the id has no country; the fields are then undefined.
      const { currencyCode, currencySymbol, id, name, countryCode } =
        countryWithId(session?.account.countryId ?? HOME_COUNTRY_ID) ?? {};
      return {
        isInternationalTutor: session?.account.isInternationalTutor ?? false,
        currencyCode,
        currencySymbol,
        country: { id, name, countryCode },
      };
    },

    UPDATE_PHONE_NUMBER: signedIn((call) => {
      const { account, params } = ownContact(call);
      const mobileNumber = params.text('phoneNumber');
      // The country may change together with the number. When it is not sent, the number is judged
      // by the account's present country.
      const countryId = params.number('countryId', account.countryId);
      if (!isMobileNumber(mobileNumber, countryId))
        return { validatePhoneErrorMessage: 'This is not a mobile number of your country.' };
      if (isTaken(call, mobileNumber)) return { duplicateNumber: true };
      // Number and country are stored together, since the one was checked against the other.
      Object.assign(account, { mobileNumber, countryId, isPhoneVerified: false });
      call.world.codes.withdraw(account, 'phone');
      return { newPhoneNumber: mobileNumber, countryId: String(countryId) };
    }),

    UPDATE_EMAIL_ADDRESS: signedIn((call) => {
      const { account, params } = ownContact(call);
      const email = params.text('newEmail');
      if (!isEmailAddress(email)) return { success: false, errorMessage: 'This is not an email address.' };
      if (isTaken(call, email))
        return { success: false, errorMessage: 'This email address is already in use.' };
      // Changing the address undoes an earlier verification, even when the same address is sent
      // again.
      Object.assign(account, { email, isEmailVerified: false });
      call.world.codes.withdraw(account, 'email');
      return { success: true };
    }),

    CATEGORY_AUTOCOMPLETE: ({ params }) => ({
      outPut: matching(
        categories,
        params.text('q'),
        (category) => `${category.searchName} in ${category.postFixName}`,
      ),
    }),

    // The suggestions go out as one text with a locality on each line, not as an array.
    LOCALITY_AUTOCOMPLETE: ({ params }) => ({
      pincode: matching(localities, params.text('q')).join('\n'),
    }),

    LANGUAGE_AUTOCOMPLETE: ({ params }) => matching(languages, params.text('q')).map((name) => ({ name })),
  }),
};

/**
 * The id must be the contact id from the caller's own user record; another id gives a 404 before
 * anything is read or changed.
 */
function ownContact(call: MemberCall) {
  const { contactId } = userRecord(call.world, call.account);
  if (call.params.text('id') !== String(contactId)) throw new HttpError(404, 'No such contact');
  return call;
}

export const isEmailAddress = (text: string) => /^\S+@\S+\.\S+$/.test(text);

/**
 * A home number has ten digits and begins with 6 to 9, so 5 followed by nine digits fails.
 * Elsewhere it must be digits without a leading zero. The length must also equal the country's
 * phoneLength, which no text can do when the country is unknown.
 */
export const isMobileNumber = (text: string, countryId: number) =>
  (countryId === HOME_COUNTRY_ID ? /^[6-9]\d{9}$/ : /^[1-9]\d+$/).test(text) &&
  text.length === countryWithId(countryId)?.phoneLength;

/**
 * A contact that belongs to the caller does not count as taken, so a member can send their present
 * number or address again.
 */
export function isTaken({ world, account }: MemberCall, contact: string) {
  const owner = world.accounts.withContact(contact);
  return owner !== undefined && owner !== account;
}
