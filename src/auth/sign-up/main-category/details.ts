import type { Id } from '@/services/navigation/routes';
import { inputValidations } from '@/widgets';
import type { EnrollmentErrors } from './api';
import { checkLanguages, EMPTY_ROW, type LanguageRow } from './languages';

export type Degree = { typeId?: Id; university: string; status?: string; yearofComplete?: number };
export type Address = { address1: string; address2: string; landmark: string };

/** A tutor gives the first two, an institute the third. */
export type Details = { languages: LanguageRow[]; degree: Degree; address: Address };
export type Section = 'languages' | 'languageNames' | 'degree' | 'address';

export const NO_DETAILS: Details = {
  languages: [EMPTY_ROW, EMPTY_ROW],
  degree: { university: '' },
  address: { address1: '', address2: '', landmark: '' },
};

/** The step's own parameters, and its failing sections from the top down. */
export function checkDetails({ languages, degree, address }: Details, providerType: string | undefined) {
  const isTutor = providerType === 'INDIVIDUAL';
  const isCompany = providerType === 'COMPANY';
  const { taken, areLanguagesValid, areNamesValid } = checkLanguages(languages);
  const degreeParams = {
    'degree.typeId': degree.typeId,
    'degree.university': degree.university,
    'degree.status': degree.status,
    ...(degree.status === 'COMPLETED' && { 'degree.yearofComplete': degree.yearofComplete }),
  };

  const failing: Section[] = [];
  if (isTutor && !areLanguagesValid) failing.push('languages');
  if (isTutor && !areNamesValid) failing.push('languageNames');
  if (isTutor && Object.values(degreeParams).some((value) => (value ?? '') === '')) failing.push('degree');
  if (isCompany && !inputValidations.notEmpty.test(address.address1)) failing.push('address');

  const params = {
    'provider.language.value': taken.map(({ language }) => language).join(','),
    'provider.languagePreference': taken.map(({ proficiency }) => proficiency).join(','),
    fromPage: 'enrollMainTopicDetails',
    ...(isTutor && degreeParams),
    ...(isCompany && {
      'address.address1': address.address1,
      'address.address2': address.address2,
      'address.landmark': address.landmark,
    }),
  };
  return { params, failing };
}

export function refusalText(errors: EnrollmentErrors | undefined) {
  if (errors?.languageError === 'yes') return 'Please add languages that you speak';
  if (errors?.addressError === 'yes') return 'Please add address details';
  if (errors?.educationError === 'yes') return 'Please add degree details';
  return undefined;
}
