import { flag, list, record, required, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
export type Category = ValueOf<typeof readCategory>;

const readCategory = record({
  uniqueId: text,
  prefixToShow: flag,
  searchName: text,
  postFixName: text,
});
const readLanguage = record({ name: required(text) });

export const server = requestsOf({
  CATEGORY_AUTOCOMPLETE: record({ outPut: list(readCategory) }),
  /** One locality on each line. */
  LOCALITY_AUTOCOMPLETE: record({ pincode: text }),
  LANGUAGE_AUTOCOMPLETE: list(readLanguage),
});

export async function loadCategories(q: string) {
  const { outPut = [] } = await server.get('CATEGORY_AUTOCOMPLETE', { q });
  return outPut.filter((category) => category.postFixName);
}

/** Nothing, as against an empty list, for a reply that says nothing about localities. */
export async function loadLocalities(q: string) {
  const { pincode } = await server.get('LOCALITY_AUTOCOMPLETE', { q });
  return pincode?.split('\n').filter((line) => line.trim() !== '');
}

export async function loadLanguages(q: string) {
  return (await server.get('LANGUAGE_AUTOCOMPLETE', { q })).filter((language) => language.name);
}
