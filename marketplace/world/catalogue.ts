import { HOME_COUNTRY_ID } from './accounts';

// What providers choose from. It is the same in every world.

export const countries = [
  {
    id: HOME_COUNTRY_ID,
    name: 'India',
    countryCode: '91',
    phoneLength: 10,
    currencyCode: 'INR',
    currencySymbol: '₹',
  },
  { id: 13, name: 'Australia', countryCode: '61', phoneLength: 9, currencyCode: 'AUD', currencySymbol: 'A$' },
  { id: 38, name: 'Canada', countryCode: '1', phoneLength: 10, currencyCode: 'CAD', currencySymbol: 'C$' },
  {
    id: 192,
    name: 'Singapore',
    countryCode: '65',
    phoneLength: 8,
    currencyCode: 'SGD',
    currencySymbol: 'S$',
  },
  {
    id: 222,
    name: 'United Arab Emirates',
    countryCode: '971',
    phoneLength: 9,
    currencyCode: 'AED',
    currencySymbol: 'AED',
  },
  {
    id: 223,
    name: 'United Kingdom',
    countryCode: '44',
    phoneLength: 10,
    currencyCode: 'GBP',
    currencySymbol: '£',
  },
  {
    id: 224,
    name: 'United States',
    countryCode: '1',
    phoneLength: 10,
    currencyCode: 'USD',
    currencySymbol: '$',
  },
];

export const countryWithId = (id: number | undefined) => countries.find((country) => country.id === id);

/** A category's name, and the subject within it where there is one. */
const categoryNames: [string, string?][] = [
  ['Class 10 Tuition'],
  ['Class 10 Tuition', 'Mathematics'],
  ['Class 10 Tuition', 'Science'],
  ['Class 12 Tuition'],
  ['Class 12 Tuition', 'Mathematics'],
  ['Class 12 Tuition', 'Physics'],
  ['Class 12 Tuition', 'Chemistry'],
  ['Spoken English'],
  ['French Language'],
  ['IELTS Coaching'],
  ['NEET Coaching'],
  ['C Language'],
  ['C++ Language'],
  ['C# Programming'],
  ['Python Training'],
  ['Java Training'],
  ['R&D Management'],
  ['Guitar'],
  ['Vocal Music'],
  ['Yoga'],
  ['Chess'],
];

export const categories = categoryNames.map(([postFixName, subject], place) => ({
  uniqueId: `topic-${place + 1}`,
  prefixToShow: subject !== undefined,
  searchName: subject ?? postFixName,
  postFixName,
}));

export const localities = [
  '560034, Koramangala, Bangalore',
  '560038, Indiranagar, Bangalore',
  '560066, Whitefield, Bangalore',
  '560102, HSR Layout, Bangalore',
  '560009, Gandhi Nagar, Bangalore',
  '110031, Gandhi Nagar, Delhi',
  '110016, Hauz Khas, Delhi',
  '400050, Bandra West, Mumbai',
  '400076, Powai, Mumbai',
  '411038, Kothrud, Pune',
  '500081, Madhapur, Hyderabad',
  '600020, Adyar, Chennai',
  '700091, Salt Lake, Kolkata',
];

export const languages = [
  'English',
  'Hindi',
  'Bengali',
  'Gujarati',
  'Kannada',
  'Malayalam',
  'Marathi',
  'Punjabi',
  'Tamil',
  'Telugu',
  'Urdu',
  'Arabic',
  'French',
  'German',
  'Spanish',
];

/** The first few whose text holds every word that was typed; none for an empty text. */
export function matching<Entry>(entries: Entry[], typed: string, textOf: (entry: Entry) => string = String) {
  const words = typed.toLowerCase().split(/\s+/).filter(Boolean);
  if (words.length === 0) return [];
  return entries
    .filter((entry) => words.every((word) => textOf(entry).toLowerCase().includes(word)))
    .slice(0, 10);
}
