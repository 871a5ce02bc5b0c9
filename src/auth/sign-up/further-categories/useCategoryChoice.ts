import { useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { showSnackBarMessage } from '@/services/snackBar';
import { useLookup } from '@/widgets';
import { type Category, loadSuggestions } from './api';

/** The chosen categories, of which the main one is the first and stays, and the list to choose from. */
export function useCategoryChoice(main: Category, firstSuggestions: Category[]) {
  const limit = useAccount().isCompany ? 20 : 10;
  const [further, setFurther] = useState<Category[]>([]);
  const [suggestions, setSuggestions] = useState(firstSuggestions);
  const [searchText, setSearchText] = useState('');
  const { lookUp, retry } = useLookup();
  const chosen = [main, ...further];

  const isChosen = (category: Category) => chosen.some(({ id }) => id === category.id);
  const remove = (category: Category) => setFurther(further.filter(({ id }) => id !== category.id));

  function suggest(text: string, besides: Category[]) {
    void lookUp(
      () => loadSuggestions(text, besides),
      (found) => setSuggestions((shown) => (text === '' ? inTheirPlaces(shown, found) : found)),
    );
  }

  function toggle(category: Category) {
    if (isChosen(category)) return remove(category);
    if (chosen.length >= limit)
      return showSnackBarMessage('positive', `You can add upto ${limit} Categories`);
    setFurther([...further, category]);
    if (searchText === '') suggest('', [...chosen, category]);
  }

  function search(text: string) {
    setSearchText(text);
    suggest(text, chosen);
  }

  return { chosen, suggestions, retry, searchText, isChosen, search, toggle, remove };
}

/** What was shown before stays where it was, so that of several quick ticks each meets its category. */
function inTheirPlaces(shown: Category[], found: Category[]) {
  const isIn = (list: Category[]) => (category: Category) => list.some(({ id }) => id === category.id);
  const further = found.filter((category) => !isIn(shown)(category));
  const rows = shown.flatMap((category) => (isIn(found)(category) ? category : (further.shift() ?? [])));
  return [...rows, ...further];
}
