import type { MessageThread } from '@/messaging/api';
import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers, type Written } from '../../core/handlers';
import { courseOf, type Group, groups, membersOf } from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY, MINUTE } from '../../world/clock';
import { defineTable, type World } from '../../world/world';
import { appendMessage, isUnread, messageOnWire, type NewMessage, type Thread } from './conversation';
import { pushGroupMessage } from './pushes';
import { threadSummaryOf } from './threadRow';

export interface GroupThread extends Thread {
  group: Group;
}

/** By group id. */
const threads = defineTable(() => new Map<number, GroupThread>());

const SEEDED_GROUP = 'Board Exam Batch';
const SEEDED_TALK = [
  'Welcome, everyone! I will post the practice sheets here.',
  'Thank you! Which chapter do we start with?',
  'Could we go over last year’s paper too?',
  'Chapter 3 first, and the paper on Friday.',
];

export function groupThreadOf(world: World, group: Group): GroupThread {
  const known = threads(world).get(group.id);
  if (known) return known;
  const account = world.accounts.withId(group.memberId) as Account;
  const thread: GroupThread = { threadId: world.nextId('thread', 90_001), account, group, messages: [] };
  threads(world).set(group.id, thread);
  for (const [turn, messageInfo] of group.name === SEEDED_GROUP ? SEEDED_TALK.entries() : []) {
    const student = turn % 3 === 0 ? undefined : membersOf(world, group)[turn];
    appendMessage(world, thread, {
      messageInfo,
      itemType: student ? 'IN' : 'OUT',
      name: student?.person.name ?? account.firstName,
      at: world.clock.now() - 60 * DAY + turn * MINUTE,
      isRead: 1,
    });
  }
  return thread;
}

export const groupThreadsOf = (world: World, account: Account) =>
  groups
    .of(world, account)
    .map((group) => groupThreadOf(world, group))
    .filter(({ messages }) => messages.length > 0);

/** The member id of the student who wrote that message to a group. */
export function writerOf(world: World, account: Account, messageId: number | undefined) {
  for (const { group, messages } of groupThreadsOf(world, account)) {
    const written = messages.find(({ msgId }) => msgId === messageId);
    const writer = written && membersOf(world, group).find(({ person }) => person.name === written.name);
    if (writer) return writer.person.seekerMemberId;
  }
  return undefined;
}

export const unreadCountOfGroup = (world: World, group: Group) =>
  groupThreadOf(world, group).messages.filter(isUnread).length;

export function addGroupMessage(world: World, group: Group, fields: NewMessage) {
  const thread = groupThreadOf(world, group);
  const message = appendMessage(world, thread, { name: thread.account.firstName, ...fields });
  world.broker.publish(topicOf(group, group.memberId), { data: messageOnWire(thread, message) });
  return message;
}

export function groupFactsOf(world: World, group: Group) {
  return {
    messageThread: { id: groupThreadOf(world, group).threadId },
    batchName: group.name,
    courseName: courseOf(world, group).name,
    attendeeData: membersOf(world, group).map(({ person }) => person.name),
    participantsIds: participantsOf(world, group),
  };
}

export function groupRowOf(world: World, thread: GroupThread): Written<MessageThread> {
  const { id: batchId, name, colour: batchColour } = thread.group;
  const topicName = courseOf(world, thread.group).name;
  return { ...threadSummaryOf(thread), batchId, name, batchName: name, batchColour, topicName };
}

const participantsOf = (world: World, group: Group) =>
  membersOf(world, group)
    .filter(({ hasJoined }) => hasJoined)
    .map(({ person }) => person.seekerMemberId);

const topicOf = ({ id }: Group, memberId: number) => `/topic/socketChat/batch${id}-${memberId}`;

const groupNamedIn = (world: World, account: Account, address: string) =>
  groups.find(world, account, Number(/\/batch(\d+)-/.exec(address)?.[1]));

function speakerOf(world: World, group: Group) {
  const [student] = membersOf(world, group);
  if (!student) throw new HttpError(404, 'The group has no students');
  return student.person.name;
}

export const groupChat: Feature = {
  endpoints: handlers({
    SEND_READ_EVENT_MESSAGE_BATCH: signedIn(({ world, account, params }) => {
      const group = groups.own(world, account, params.number('batchId'));
      for (const message of groupThreadOf(world, group).messages.filter(isUnread)) message.isRead = 1;
      for (const participant of participantsOf(world, group))
        world.broker.publish(topicOf(group, participant), { data: { messagesRead: true } });
      return { success: true };
    }),
  }),

  doors: {
    /** {messageInfo}: the group's first student writes. */
    'POST /dev/groups/:id/write': ({ world, params }) => {
      const group = groups.withId(world, params.number('id'));
      const name = speakerOf(world, group);
      const message = addGroupMessage(world, group, {
        itemType: 'IN',
        name,
        messageInfo: params.text('messageInfo'),
      });
      pushGroupMessage(world, groupThreadOf(world, group));
      return message;
    },

    /** {isTyping} */
    'POST /dev/groups/:id/type': ({ world, params }) => {
      const group = groups.withId(world, params.number('id'));
      const [name] = speakerOf(world, group).split(' ');
      const data = { isUserTyping: params.flag('isTyping'), name, to: group.id };
      world.broker.publish(topicOf(group, group.memberId), { data });
    },
  },

  socket: {
    maySubscribe({ world, account }, topic) {
      const group = groupNamedIn(world, account, topic);
      return group !== undefined && topic === topicOf(group, account.memberId);
    },

    receive({ world, account }, destination, body) {
      const group = groupNamedIn(world, account, destination);
      const topics = group ? participantsOf(world, group).map((member) => topicOf(group, member)) : [];
      const topic = topics.find((each) => destination === each.replace('/topic/', '/app2/'));
      if (topic) world.broker.publish(topic, body);
      return topic !== undefined;
    },
  },
};
