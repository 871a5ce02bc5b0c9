/*
 * Creates an account from the sign-up form and starts its first session. The form is read into a
 * plain object, looked up among those already registered, checked for faults, and only then turned
 * into an account, a profile with its first category and a phone code. The form is remembered
 * along with its account, so that sending it again while the phone is still unverified leads back
 * to that account instead of an error.
 */
import type { Feature } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { addCategory, profileOf, topicWithId } from '../../tables';
import { type Account, HOME_COUNTRY_ID } from '../../world/accounts';
import { countryWithId, localities } from '../../world/catalogue';
import { defineTable, type World } from '../../world/world';
import { userRecord } from '../account/account';
import { startSession } from '../account/signIn';
import { isEmailAddress, isMobileNumber } from './formFields';

/**
 * Describes only the parts of the place object used here. All are optional because the object
 * comes from the request.
 */
type Place = { formatted_address?: string; place_id?: string; address_components?: { types?: string[] }[] };

/** The accounts by the form that made them: sent once more, it comes from an app whose first reply was lost. */
const registered = defineTable(() => new Map<string, Account>());

export const registration: Feature = {
  endpoints: handlers({
    REGISTER_USER: ({ world, params }) => {
      const form = readForm(params);
      // The key is the whole form as readForm returns it, so a change in any of its fields makes
      // it another form.
      const begun = registered(world).get(JSON.stringify(form));
      // Once the member has moved past phone verification, a repeat is checked like a new form and
      // fails because its email and number are in use.
      if (begun?.nextStep === 'VERIFY_PHONE') return welcome(world, begun);
      const errMap = faultsOf(world, form);
      // A missing topic has already put an entry into errMap; testing it here as well lets the
      // type checker treat it as present below.
      if (!form.topic || Object.keys(errMap).length > 0) return { success: false, errMap };

      const { isCompany, name, email, mobileNumber, countryId, place } = form;
      // "First Middle Last" becomes first name "First" and last name "Middle Last". A company's
      // name stays whole as the first name, and its last name is empty.
      const [firstName = '', ...lastNames] = isCompany ? [name] : name.split(/\s+/);
      const account = world.accounts.add({
        // The doors know a new account by its address.
        name: email,
        about: 'Signed up in the app',
        firstName,
        lastName: lastNames.join(' '),
        email,
        mobileNumber,
        countryId,
        isInternationalTutor: countryId !== HOME_COUNTRY_ID,
        providerType: isCompany ? 'COMPANY' : 'INDIVIDUAL',
        isPhoneVerified: false,
        isEmailVerified: false,
        profileStatus: 'ENROLLMENT',
        nextStep: 'VERIFY_PHONE',
        presentTier: null,
        coins: 0,
      });
      // The locality is the formatted address when a place was sent, otherwise the pin chosen from
      // the list.
      const profile = Object.assign(profileOf(world, account), {
        gender: params.text('trainer.gender'),
        contactPerson: params.text('name'),
        locality: place?.formatted_address ?? form.pin,
        placeId: place?.place_id ?? '',
      });
      // The first category added becomes the main one, which the later steps find by its place in
      // the list.
      addCategory(world, profile, form.topic);
      // After sign-up the app does not ask for this code.
      world.codes.send(account, 'phone');
      // Remembered only after the account is complete. A form refused for faults never gets here,
      // so it can be corrected and sent again.
      registered(world).set(JSON.stringify(form), account);
      return welcome(world, account);
    },
  }),
};

/**
 * A new account and a repeated form both end here, so the app gets the same kind of reply and a
 * session either way.
 */
function welcome(world: World, account: Account) {
  const { contactId, missedCallNo } = userRecord(world, account);
  return { ...startSession(world, account), contactId, missedCallNo };
}

function readForm(params: Params) {
  return {
    isCompany: params.text('provider.type') === 'COMPANY',
    name: params.text('fullName'),
    email: params.text('username'),
    mobileNumber: params.text('MOBILE'),
    countryId: params.number('countryId', HOME_COUNTRY_ID),
    topic: topicWithId(params.text('uId')),
    pin: params.text('pin'),
    place: params.json<Place | null>('googleLocalityApiObject'),
  };
}

/**
 * Collects every fault at once, with one message per field. Where two checks share a key, the
 * later one wins.
 */
function faultsOf({ accounts }: World, form: ReturnType<typeof readForm>) {
  const errMap: Record<string, string> = {};
  if (form.name === '') errMap.firstName = 'Please give your name.';
  if (!isEmailAddress(form.email)) errMap.username = 'This is not an email address.';
  if (accounts.withContact(form.email)) errMap.username = 'This email address is already in use.';
  if (!countryWithId(form.countryId) || !isMobileNumber(form.mobileNumber, form.countryId)) {
    errMap.phoneNumber = 'This is not a mobile number of your country.';
  }
  if (accounts.withContact(form.mobileNumber)) errMap.phoneNumber = 'This number is already in use.';
  if (!form.topic) errMap.topics = 'Please choose a category from the list.';
  // At home the pin must be a known locality. Abroad the pin is not checked, but the place needs a
  // component of type "route", so a city alone is refused, as is a missing place.
  if (form.countryId === HOME_COUNTRY_ID) {
    if (!localities.includes(form.pin)) errMap.pin = 'Please choose a locality from the list.';
  } else if (!form.place?.address_components?.some(({ types }) => types?.includes('route'))) {
    errMap.address = 'Please give an address with a street.';
  }
  return errMap;
}
