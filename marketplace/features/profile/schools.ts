import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { profileOf } from '../../tables';
import { localities, matching } from '../../world/catalogue';
import { defineTable } from '../../world/world';

const TYPES = ['SCHOOL', 'PLAYSCHOOL', 'COLLEGE'];

const NAMES = [
  'Green Valley Public School',
  'Lake View School',
  'Little Sparrows Play School',
  'Nalanda Vidya Niketan',
  'Riverside International School',
  'Sunrise Girls’ High School',
  'Banyan Tree Junior College',
  'Silver Oak Academy',
];

/** One directory for all providers, to which each may add. */
const directory = defineTable(() =>
  NAMES.map((name, place) => ({
    id: place + 1,
    name,
    aliases: '',
    address: localities[place % localities.length] ?? '',
  })),
);

const rowOf = ({ id, name, address }: ReturnType<typeof directory>[number]) => ({ id, name, address });

export const schools: Feature = {
  endpoints: handlers({
    SCHOOL_LIST: signedIn(({ world, account }) => ({
      schools: profileOf(world, account)
        .schoolIds.flatMap((id) => directory(world).filter((school) => school.id === id))
        .map(rowOf),
    })),

    SEARCH_SCHOOL_STUDENT: signedIn(({ world, params }) => ({
      schools: matching(
        directory(world),
        params.text('searchText'),
        (school) => `${school.name} ${school.aliases} ${school.address}`,
      ).map(rowOf),
    })),

    SAVE_SCHOOL_FOR_PROVIDER: signedIn(({ world, account, params }) => {
      const ids = params.json<number[]>('schoolIds');
      if (!Array.isArray(ids) || !ids.every((id) => directory(world).some((school) => school.id === id))) {
        return { success: false, message: 'This school was not found.' };
      }
      profileOf(world, account).schoolIds = [...new Set(ids)];
      return { success: true };
    }),

    CREATE_NEW_SCHOOL: signedIn(({ world, params }) => {
      const [name, address] = [params.text('name'), params.text('pinCode')];
      if (!name || !localities.includes(address) || !TYPES.includes(params.text('type'))) {
        return { success: false, message: 'Please enter the name of the school and pick its location.' };
      }
      const all = directory(world);
      const known = all.find((school) => school.name === name && school.address === address);
      const id = known?.id ?? all.length + 1;
      if (!known) all.push({ id, name, aliases: params.text('aliases'), address });
      return { success: true, school: { id } };
    }),

    DELETE_SCHOOL: signedIn(({ world, account, params }) => {
      const profile = profileOf(world, account);
      profile.schoolIds = profile.schoolIds.filter((id) => id !== params.number('schoolId'));
      return { success: true };
    }),
  }),
};
