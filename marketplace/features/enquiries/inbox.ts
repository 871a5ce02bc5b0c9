import type { AccountFlags } from '@/enquiries/api';
import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers, type Written } from '../../core/handlers';
import { Params } from '../../core/params';
import { providerOf } from '../../core/providerOf';
import {
  addEnquiry,
  atHour,
  changeEnquiry,
  type Enquiry,
  enquiries,
  enquiriesOf,
  findEnquiry,
  isListName,
  LISTS,
  type ListName,
  listOf,
  moveToArchived,
  readTime,
} from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import { DAY } from '../../world/clock';
import type { World } from '../../world/world';
import { unreadMessagesOf } from '../chat';
import { checklistOf } from '../profile/progress';
import { listItemOf } from './listItem';

export const inboxFields = defineAccountFields(
  {
    idCheckFlag: true as boolean | null,
    numberOfDaysLeftForIdCheck: 7,
    demoAvailabilityStatus: true,
    assuredTopic: '',
    isAssuredTopicFullyMigrated: false,
    completedPointsForTopTutor: 2,
  },
  { international: { assuredTopic: 'Spoken English' } },
);

export const inbox: Feature = {
  endpoints: handlers({
    GET_ENQUIRY_DETAILS_LIST: signedIn(({ world, account, params }) => {
      const type = params.text('type');
      if (!isListName(type)) throw new HttpError(400, `No list is named "${type}"`);
      const filter = type === 'STARRED' ? new Params(params.json('filterObject')) : params;
      const rows = narrowed(listOf(world, account, type), filter);
      return { dataList: pageOf(world, rows, params), ...accountFlags(world, account) };
    }),

    REDUCED_COINS_ENQUIRY: signedIn(({ world, account, params }) => ({
      data: { enquiryList: pageOf(world, listOf(world, account, 'REDUCED'), params, ['offset', 'limit']) },
      ...accountFlags(world, account),
    })),
    CLOSED_ENQUIRIES: shelved('CLOSED'),
    ARCHIVE_ENQUIRY_LIST: shelved('ARCHIVE'),

    SAVE_REMINDER: signedIn(({ world, account, params }) => {
      const enquiry = findEnquiry(world, account, params.number('id'));
      const at = readTime(
        account,
        `${params.text('reminderDate')} ${params.text('reminderTime')}`,
        'DD/MM/YYYY hh:mma',
      );
      if (!enquiry || at === undefined) return { success: false };
      enquiry.reminderAt = at;
      return { success: true };
    }),

    CANCEL_REMINDER: signedIn(({ world, account, params }) => {
      const enquiry = findEnquiry(world, account, params.number('id'));
      if (enquiry) enquiry.reminderAt = null;
      return { success: enquiry !== undefined };
    }),

    GET_DASHBOARD_TAB_INFO: signedIn(({ world, account, params }) => {
      const rows = narrowed(enquiriesOf(world, account), params);
      const total = (list: ListName) => rows.filter(LISTS[list]).length;
      const unread = (list: ListName) => rows.filter((row) => row.isUnread && LISTS[list](row)).length;
      // These two lists take no filter.
      const [closedCount, archivedCount] = (['CLOSED', 'ARCHIVE'] as const).map(
        (list) => listOf(world, account, list).length,
      );
      const fields = inboxFields(account);
      return {
        data: {
          ALL: unread('ALL'),
          NEW: unread('NEW'),
          CONTACTED: unread('CONTACTED'),
          TOTALALL: total('ALL'),
          TOTALNEW: total('NEW'),
          TOTALCONTACTED: total('CONTACTED'),
          demoUnread: unread('DEMO_SCHEDULED'),
          newEnquiryCount: unread('NEW_ENQUIRY'),
          inboundEnquiryCount: unread('INBOUND_ENQUIRY'),
          // The Free tab goes with this count, and with it the only way to those enquiries.
          freeenquiryCount: total('FREE_ENQUIRY'),
          reducedCoinsEnqCount: total('REDUCED'),
          showReducedCoinsEnq: total('REDUCED') > 0,
          closedCount,
          archivedCount,
          assuredTopic: fields.assuredTopic,
          isAssuredTopicFullyMigrated: fields.isAssuredTopicFullyMigrated,
          enableDemoAvailable: fields.demoAvailabilityStatus,
          completedPointsForTopTutor: fields.completedPointsForTopTutor,
        },
        closedCount,
        unreadMessageCount: unreadMessagesOf(world, account),
        autoAppliedOn: account.autoAppliedOn,
        completedPointsForTutorPartner: checklistOf(world, account).totalCount,
      };
    }),

    FETCH_ENQUIRY_COUNT: signedIn(({ world, account }) => ({
      newDashboardEnquiriesCount: listOf(world, account, 'NEW').filter((row) => row.isUnread).length,
    })),

    GET_FILTER_FOR_DASHBOARD: signedIn(({ world, account }) => {
      const rows = listOf(world, account, 'ALL');
      const places = rows.map((row) => row.locality);
      return {
        categoryList: distinct(rows.map((row) => row.topic)),
        branchList: distinct(rows.flatMap((row) => row.branch ?? [])),
        localityList: distinct(places.map(({ localityId, localityName }) => ({ localityId, localityName }))),
        stateDataList: distinct(places.map(({ stateId, stateName }) => ({ stateId, stateName }))),
        showStudentLocation: true,
        showStateDropDown: true,
      };
    }),

    MARK_ENQUIRY_FAVOURITE: signedIn(({ world, account, params }) => {
      const enquiry = findEnquiry(world, account, params.number('id'));
      if (!enquiry || enquiry.refusesStar) return { status: false };
      enquiry.isStarred = !enquiry.isStarred;
      return { status: true };
    }),

    ARCHIVE_ALL_CLOSED: signedIn(({ world, account, params }) => {
      if (params.number('memberId') !== account.memberId) return { success: false };
      for (const enquiry of listOf(world, account, 'CLOSED')) moveToArchived(enquiry);
      return { success: true };
    }),
  }),

  doors: {
    /** ?account=NAME, and a `list` such as "NEW" */
    'GET /dev/enquiries': ({ world, params }) => {
      const [account, list] = [world.accounts.named(params.text('account')), params.text('list')];
      return isListName(list) ? listOf(world, account, list) : enquiriesOf(world, account);
    },

    /** {account, and any fields of an enquiry} */
    'POST /dev/enquiries': ({ world, params }) => {
      const { account: _name, ...fields } = params.all;
      return addEnquiry(world, world.accounts.named(params.text('account')), fields);
    },

    /** {account}: a student whom it has answered books a demo for the day after tomorrow. */
    'POST /dev/demos/book': ({ world, params }) => {
      const account = providerOf(world, params);
      const enquiry = enquiriesOf(world, account).find(({ status, demo }) => status === 'CONTACTED' && !demo);
      if (!enquiry) throw new HttpError(404, 'No student is left to book');
      const at = atHour(account, world.clock.now(), 2 * 24 + 17);
      return changeEnquiry(world, enquiry, { demo: { state: 'DEMO_SCHEDULED', at, isAccepted: false } });
    },

    /** {any fields of an enquiry; `student` may be partial} */
    'PATCH /dev/enquiries/:id': ({ world, params }) => {
      const { id: _id, ...fields } = params.all;
      const enquiry = enquiries(world).find(({ enqId }) => enqId === params.number('id'));
      if (!enquiry) throw new HttpError(404, 'No such enquiry');
      return changeEnquiry(world, enquiry, fields);
    },
  },
};

function pageOf(
  world: World,
  rows: Enquiry[],
  params: Params,
  [from, size] = ['OFFSET', 'MAX'] as [string, string],
) {
  const offset = params.number(from, 0);
  return rows.slice(offset, offset + params.number(size, 20)).map((row) => listItemOf(row, world));
}

function shelved(list: ListName) {
  return signedIn(({ world, account, params }) => ({
    data: { dataList: pageOf(world, listOf(world, account, list), params) },
  }));
}

/** The inbox and the enquiry pages both name this day. */
export const deactivationEndOf = (world: World) => world.clock.now() + 14 * DAY;

function accountFlags(world: World, account: Account): Written<AccountFlags> {
  const { idCheckFlag, numberOfDaysLeftForIdCheck, demoAvailabilityStatus } = inboxFields(account);
  const inDays = (days: number) => new Date(world.clock.now() + days * DAY);
  return {
    idCheckFlag,
    numberOfDaysLeftForIdCheck,
    idCheckEndDate: inDays(numberOfDaysLeftForIdCheck).toLocaleDateString('en-GB', { dateStyle: 'medium' }),
    isUnderTrainingMode: account.isUnderTrainingMode,
    demoAvailabilityStatus,
    requiredDemoCount: 3,
    isAccountDeactivated: account.isAccountDeactivated,
    deactivationDetails: account.isAccountDeactivated
      ? {
          deactivationType: { name: 'TEMP' },
          nextReactivationDate: new Date(deactivationEndOf(world)).toISOString(),
        }
      : null,
  };
}

const FILTER_FIELDS: Record<string, (enquiry: Enquiry) => unknown> = {
  classLocation: (enquiry) => enquiry.classLocPref,
  categoryList: (enquiry) => enquiry.topic.topicId,
  branchList: (enquiry) => enquiry.branch?.branchId,
  localityList: (enquiry) => enquiry.locality.localityId,
  stateList: (enquiry) => enquiry.locality.stateId,
  enquiriesFilterList: (enquiry) => enquiry.enquiryType,
};

/** A field with nothing chosen lets every row through. */
function narrowed(rows: Enquiry[], filter: Params): Enquiry[] {
  return Object.entries(FILTER_FIELDS).reduce((kept, [field, read]) => {
    const chosen = filter.json<unknown>(field);
    return Array.isArray(chosen) && chosen.length > 0
      ? kept.filter((row) => chosen.includes(read(row)))
      : kept;
  }, rows);
}

const distinct = <Item>(items: Item[]) => [
  ...new Map(items.map((item) => [JSON.stringify(item), item])).values(),
];
