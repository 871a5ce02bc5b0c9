import { record, text } from '@/services/network/fields';
import { StorageUtils } from '@/services/storage/StorageUtils';

export type IntroScript = typeof EMPTY_SCRIPT;

export const EMPTY_SCRIPT = { intro: '', subject: '', achievements: '', course: '', closingScript: '' };

const readScript = record({
  intro: text,
  subject: text,
  achievements: text,
  course: text,
  closingScript: text,
});

export async function loadStoredScript(): Promise<IntroScript> {
  const stored = readScript(await StorageUtils.getIntroScript()) ?? {};
  const { intro = '', subject = '', achievements = '', course = '', closingScript = '' } = stored;
  return { intro, subject, achievements, course, closingScript };
}

/** In the order in which they are spoken. */
export const partsOf = ({ intro, subject, achievements, course, closingScript }: IntroScript) => [
  intro,
  subject,
  achievements,
  course,
  closingScript,
];

const guidanceFor = (categories: string): IntroScript => ({
  intro: 'Your name, education qualification and where are you from',
  subject: `Focus on ${categories} as this video is specific to this subject. Talk about if you teach online, at home etc. Also, talk about your experience with the subject and if you have taught in school or college.`,
  achievements:
    'Talk about the number of students you have taught and what has been the learning outcome. Also, mention any awards or recognitions that you have received.',
  course: 'Mention your teaching methods - what all you cover. Do you provide notes or homework?',
  closingScript:
    'What is unique about your course or teaching method, that student should consider you for their learning needs.',
});

const POINTS = [
  { field: 'intro', lines: 3, heading: 'Your Introduction' },
  { field: 'subject', lines: 5, heading: 'Talk about the subject you teach' },
  { field: 'achievements', lines: 4, heading: 'Talk about your achievements' },
  { field: 'course', lines: 3, heading: 'Talk about your course' },
  { field: 'closingScript', lines: 4, heading: 'Finally talk about why should a student learn from you' },
] as const;

export const talkingPoints = (categories: string) =>
  POINTS.map((point) => ({ ...point, guidance: guidanceFor(categories)[point.field] }));

/** What is shown while recording to someone who wrote no script. */
export function defaultScript(categories: string) {
  const { intro, subject, achievements, course, closingScript } = guidanceFor(categories);
  return `${intro}. ${subject} ${achievements}${course} ${closingScript}`;
}
