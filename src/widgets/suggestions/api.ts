import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson } from '@/services/network/ApiUtil';
import { textOf } from '@/services/textFormats';

export type Category = {
  uniqueId: string;
  prefixToShow?: boolean;
  searchName?: string;
  postFixName?: string;
};
export type CategoryReply = { outPut?: Category[] };
/** One locality on each line. */
export type LocalityReply = { pincode?: string };
export type Language = { name: string };

export async function findCategories(q: string) {
  const { outPut } = await getJson<CategoryReply>(ApiEndpoints.CATEGORY_AUTOCOMPLETE, { q });
  return Array.isArray(outPut) ? outPut.filter((category) => textOf(category?.postFixName)) : [];
}

/** Nothing, as against an empty list, for a reply that says nothing about localities. */
export async function findLocalities(q: string) {
  const { pincode } = await getJson<LocalityReply>(ApiEndpoints.LOCALITY_AUTOCOMPLETE, { q });
  return pincode?.split('\n').filter((line) => line.trim() !== '');
}

export async function findLanguages(q: string) {
  const languages = await getJson<Language[]>(ApiEndpoints.LANGUAGE_AUTOCOMPLETE, { q });
  return Array.isArray(languages) ? languages.filter((language) => textOf(language?.name)) : undefined;
}
