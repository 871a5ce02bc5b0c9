import type { PlaceDetails } from '@/platform/outside/places';
import { HOME_COUNTRY_ID } from '@/services/account/phoneCountry';
import type { ProviderType } from '@/services/account/types';
import { errorText } from '@/services/network/readReply';

export type FieldKey =
  'fullName' | 'name' | 'username' | 'MOBILE' | 'catName' | 'pin' | 'googleLocalityApiObject';

/** What the form holds beside its texts. A suggestion counts only while the field still shows it. */
export type Choices = {
  providerType: ProviderType;
  countryId: number;
  gender?: string;
  categoryId?: string;
  isPinPicked?: boolean;
  place?: PlaceDetails;
};

const SERVER_KEYS = new Map<string, FieldKey>([
  ['firstName', 'fullName'],
  ['instiName', 'fullName'],
  ['phoneNumber', 'MOBILE'],
  ['topics', 'catName'],
  ['address', 'googleLocalityApiObject'],
]);

/** From the top down. */
export function shownFields({ providerType, countryId }: Choices): FieldKey[] {
  const location = countryId === HOME_COUNTRY_ID ? 'pin' : 'googleLocalityApiObject';
  const names: FieldKey[] = providerType === 'COMPANY' ? ['fullName', 'name'] : ['fullName'];
  return [...names, 'username', 'MOBILE', 'catName', location];
}

/** The server's complaints, by the field that they belong to. */
export function refusedFields(errMap: Record<string, string>, choices: Choices) {
  const complaints = Object.entries(errMap);
  return shownFields(choices).flatMap((key) => {
    const found = complaints.find(([name]) => (SERVER_KEYS.get(name) ?? name) === key);
    return found ? [{ key, message: errorText({ message: found[1] }) }] : [];
  });
}

export function registrationParams(texts: Record<FieldKey, string>, choices: Choices, installReferrer = '') {
  const isCompany = choices.providerType === 'COMPANY';
  const isAtHome = choices.countryId === HOME_COUNTRY_ID;
  const own = {
    firstName: texts.fullName,
    instiName: isCompany ? texts.fullName : undefined,
    fullName: texts.fullName,
    name: isCompany ? texts.name : undefined,
    username: texts.username,
    MOBILE: texts.MOBILE,
    phoneNumber: texts.MOBILE,
    catName: texts.catName,
    pin: isAtHome ? texts.pin : undefined,
    googleLocalityApiObject: isAtHome ? undefined : choices.place,
    newUIEnroll: true,
    type: 'TRAINER',
    flowType: 'NEW_FLOW_REVAMP',
    countryId: choices.countryId,
    uId: choices.categoryId,
    'trainer.gender': choices.gender ?? 'UNKNOWN',
    'provider.type': choices.providerType,
    enrollmentType: 'APP',
  };
  // Anyone can write a store link, so the referrer may add to the form but never speak for it.
  const referred = installReferrer.split('&').flatMap((pair) => {
    const [name = '', ...value] = pair.split('=');
    return name && value.length > 0 && !Object.hasOwn(own, name) ? [[name, value.join('=')] as const] : [];
  });
  return { ...own, ...Object.fromEntries(referred) };
}
