import { doneIfAccepted } from '@/services/network/changes';
import {
  anything,
  either,
  exactText,
  flag,
  number,
  record,
  text,
  type ValueOf,
} from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type PartnerEligibility = ValueOf<typeof readEligibility>;

const readEligibility = record({
  profilePhotoUploaded: flag,
  identityDocumentUploaded: flag,
  profileTagline: either(exactText, flag),
  emailVerification: flag,
  noAdditionalClasses: flag,
  reviewCount: number,
  progressPercent: number,
  trainingStatus: record({ name: text }),
  /** Only the number 7 itself lets a tutor move up. */
  totalCount: anything,
});

export const server = requestsOf({
  NEXT_LEVEL_TUTOR_PARTNER: record({ model: readEligibility }),
  SAVE_PROFILE_TAGLINE: serverReply,
  SEND_EMAIL_VERIFICATION: serverReply,
});

export const loadEligibility = async (): Promise<PartnerEligibility> =>
  (await server.get('NEXT_LEVEL_TUTOR_PARTNER')).model ?? {};

export const saveTagline = async (title: string) =>
  doneIfAccepted(await server.post('SAVE_PROFILE_TAGLINE', undefined, { query: { title } }));

/** Without `username` the mail goes to the account's own address. */
export const sendVerificationEmail = async (username?: string) =>
  doneIfAccepted(
    await server.post('SEND_EMAIL_VERIFICATION', undefined, { query: username ? { username } : undefined }),
  );
