import { createHash, randomUUID } from 'node:crypto';
import { type Feature, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { Params } from '../../core/params';
import { courseOf, enrolledStudents, groups } from '../../tables';
import { defineAccountFields } from '../../world/accounts';
import type { SentFile } from '../../world/uploads';
import { defineTable } from '../../world/world';
import { groupThreadOf } from './groupThreads';
import { CANNOT_SEND, findRecipient } from './recipients';
import { attachmentOf, filesOf, iconOf, type KeptFile, keptFiles, sizeOf } from './storedFiles';
import { threadsOf } from './table';

/** Off, files go straight to the marketplace instead of through the upload service. */
const uploader = defineAccountFields({ useTarvex: true });

/** Whose each signature is. One holds for one upload. */
const signatures = defineTable(() => new Map<string, number>());
/** By address: what the upload service holds and no message does yet. */
const uploaded = defineTable(() => new Map<string, { memberId: number; bytes: number }>());

const refusal = (message: string) => ({ success: false as const, message });

export const attachments: Feature = {
  endpoints: handlers({
    GET_FILE_UPLOAD_SIGNATURE: signedIn(({ world, account }) => {
      if (!uploader(account).useTarvex) return { useTarvex: false };
      const signature = randomUUID();
      signatures(world).set(signature, account.memberId);
      return { useTarvex: true, signature };
    }),

    FILE_UPLOAD_API: signedIn(({ world, account: { memberId }, params, files: [file] }) => {
      if (signatures(world).get(params.text('signature')) !== memberId) return refusal('Invalid signature.');
      signatures(world).delete(params.text('signature'));
      if (!file || !isAllowed(file)) return refusal(NOT_ALLOWED);
      const [url, size] = [world.uploads.keep(file), file.content.length];
      uploaded(world).set(url, { memberId, bytes: size });
      return { success: true, url, size, checkSum: createHash('sha256').update(file.content).digest('hex') };
    }),

    STORE_FILE_API_RESPONSE: signedIn((call) => {
      const { world, account, params } = call;
      const url = params.text('url');
      const upload = uploaded(world).get(url);
      if (upload?.memberId !== account.memberId) return refusal('No such upload.');
      uploaded(world).delete(url);
      const file = {
        name: params.text('fileName'),
        type: params.text('contentType'),
        url,
        bytes: upload.bytes,
      };
      return keepAndSend(call, file);
    }),

    SEND_MULTIPLE_ATTACHMENT_MESSAGE: signedIn((call) => {
      const [file] = call.files;
      if (!file || !isAllowed(file)) return refusal(NOT_ALLOWED);
      const url = call.world.uploads.keep(file);
      return keepAndSend(call, { name: file.filename, type: file.type, url, bytes: file.content.length });
    }),

    SEND_EXISTING_ATTACHMENT: signedIn(({ world, account, params }) => {
      const ids = (params.text('courseContentIds') || params.text('id')).split(',');
      const files = ids.map((id) => keptFiles.own(world, account, Number(id)));
      const recipient = findRecipient(world, account, params);
      if (!recipient) return refusal(CANNOT_SEND);
      for (const file of files) recipient.add(attachmentOf(world, file, params.flag('canDownload')));
      return { success: true };
    }),

    GET_FILES_LIST: signedIn(({ world, account, params }) => {
      const files = filesOf(world, account);
      if (params.text('sort') === 'name') files.sort((one, other) => one.name.localeCompare(other.name));
      return files.map((file) => ({
        id: file.id,
        fileName: file.name,
        mime: file.type,
        iconurl: iconOf(world, file),
        size: sizeOf(file),
        date: new Date(file.at).toISOString(),
        fileContentUrl: file.url,
      }));
    }),

    GET_SENDERS_LIST: signedIn((call) => {
      const { params } = call;
      const wanted = params.text('searchText').toLowerCase();
      const rows = sendersOf(call).filter(({ name }) => name.toLowerCase().includes(wanted));
      const max = params.number('max', 50);
      const first = params.number('offset', 0) * max;
      return { allMembersList: rows.slice(first, first + max) };
    }),
  }),
};

const NOT_ALLOWED = 'Empty files and programs cannot be sent.';

const isAllowed = ({ filename, content }: SentFile) =>
  content.length > 0 && !/\.(exe|apk|bat)$/i.test(filename);

/** To all of `sendToList` or, as the one reply can tell no more, to none. */
function keepAndSend(
  { world, account, params }: MemberCall,
  fields: Omit<KeptFile, 'id' | 'memberId' | 'at'>,
) {
  const listed = params.json<unknown>('sendToList');
  const rows = (Array.isArray(listed) ? listed : []).map((row) => new Params(row));
  const recipients = rows.map((row) => findRecipient(world, account, row));
  const closed = rows[recipients.indexOf(undefined)];
  if (closed?.has('name')) return refusal(`You cannot send messages to ${closed.text('name')}.`);
  if (closed || rows.length === 0) return refusal(CANNOT_SEND);

  const file = keptFiles.add(world, account, { ...fields, at: world.clock.now() });
  for (const recipient of recipients) recipient?.add(attachmentOf(world, file, params.flag('canDownload')));
  return { success: true };
}

function sendersOf({ world, account }: MemberCall) {
  const threadIds = new Map(
    threadsOf(world, account).map(({ enquiry, threadId }) => [enquiry.student.seekerMemberId, threadId]),
  );
  const groupRows = groups.of(world, account).map((group) => ({
    name: group.name,
    courseName: courseOf(world, group).name,
    batchId: group.id,
    batchColour: group.colour,
    mt: groupThreadOf(world, group).threadId,
  }));
  const studentRows = enrolledStudents(world, account)
    .filter(({ hasJoined, isArchived, isAccountClosed }) => hasJoined && !isArchived && !isAccountClosed)
    .map((student) => ({
      name: student.person.name,
      imageUrl: student.person.imageUrl,
      courseName: courseOf(world, student).name,
      memberId: student.person.seekerMemberId,
      attendeeId: student.id,
      messageThreadId: threadIds.get(student.person.seekerMemberId),
      mt: threadIds.get(student.person.seekerMemberId),
    }));
  return [...groupRows, ...studentRows];
}
