import { isEmpty } from '@/services/isEmpty';
import type { GlyphName } from '@/theme';
import type { ProfileSection } from './api';

export type CardTarget =
  { route: 'UploadPhotoPage' | 'SchoolsthatyourStudentsarefrom' | 'GalleryOverview' } | { path: string };

type ProfileCard = {
  key: string;
  icon: GlyphName;
  title: string;
  status: string;
  isMissing: boolean;
  target: CardTarget | undefined;
};

type Facts = {
  sections: Record<string, ProfileSection>;
  isCompany: boolean;
  schoolNames: string[];
  /** Given only for a tutor abroad. */
  country?: string;
};

/** Without a `target` a card opens its section's own web page. */
type Kind = { icon: GlyphName; turnsRed?: true; target?: CardTarget };

const KINDS = {
  profile_information: { icon: 'user-info', turnsRed: true },
  phone_number: { icon: 'call' },
  about_institute: { icon: 'course-enrolled' },
  brivolo_verified_badge: {
    icon: 'verified',
    turnsRed: true,
    target: { path: '/newProvider/addIdentityDocument' },
  },
  profile_picture: { icon: 'upload-image', turnsRed: true, target: { route: 'UploadPhotoPage' } },
  qualification_experience: { icon: 'education', turnsRed: true },
  schools: { icon: 'bank', turnsRed: true, target: { route: 'SchoolsthatyourStudentsarefrom' } },
  tutoring_info: { icon: 'tutoring-information', turnsRed: true },
  address: { icon: 'location' },
  branches: { icon: 'institute' },
  gallery: { icon: 'gallery', turnsRed: true, target: { route: 'GalleryOverview' } },
  social_verification: { icon: 'social-verification' },
  customise_profile_url: { icon: 'link', turnsRed: true },
  brivolo_profile: { icon: 'export', turnsRed: true },
} satisfies Record<string, Kind>;

type Key = keyof typeof KINDS;

const LAST_CARDS: Key[] = ['gallery', 'social_verification', 'customise_profile_url', 'brivolo_profile'];
const OF_INDIVIDUAL: Key[] = [
  'profile_information',
  'phone_number',
  'brivolo_verified_badge',
  'profile_picture',
  'qualification_experience',
  'schools',
  'tutoring_info',
  'address',
  ...LAST_CARDS,
];
const OF_INSTITUTE: Key[] = [
  'profile_information',
  'about_institute',
  'profile_picture',
  'brivolo_verified_badge',
  'branches',
  ...LAST_CARDS,
];

export function profileCardsOf({ sections, isCompany, schoolNames, country }: Facts): ProfileCard[] {
  return (isCompany ? OF_INSTITUTE : OF_INDIVIDUAL).flatMap((key) => {
    const section = key === 'schools' ? schoolsSection(schoolNames) : sections[key];
    if (!section || isEmpty(section)) return [];
    const { icon, turnsRed, target }: Kind = KINDS[key];
    const { title = '', info = '', status, url } = section;
    return {
      key,
      icon,
      title,
      // The server ends every address in its own country.
      status: key === 'address' && country ? info.replace(/\bIndia\b/g, () => country).trim() : info,
      isMissing: turnsRed === true && status === 'incomplete',
      target: target ?? (url ? { path: `/${url}` } : undefined),
    };
  });
}

function schoolsSection([first, ...others]: string[]): ProfileSection {
  const title = 'Schools that your Students are from';
  if (first === undefined) return { title, info: '0 schools', status: 'incomplete' };
  return { title, info: others.length > 0 ? `${first} +${others.length}` : first };
}
