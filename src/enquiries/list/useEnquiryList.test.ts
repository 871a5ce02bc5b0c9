import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import { Refusal } from '@/services/network/RequestError';
import { tellNews } from '@/services/news';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import type { EnquiryFilterObject } from '@/services/store/types';
import type { EnquiryListItem } from '../api';
import { IGNORED, NEW } from '../newer-home/newerLists';
import { changeReminder } from '../reminder/changeReminder';
import { announceIgnored } from '../rowNews';
import { toggleStar } from '../toggleStar';
import {
  AllEnquiryList as All,
  ContactedEnquiryList as Contacted,
  type ListSettings,
  NewEnquiryList as New,
  StarredEnquiryList as Starred,
} from './listSettings';
import { useEnquiryList } from './useEnquiryList';

jest.mock('@/services/navigation/NavigationService');

const server = fakeServer();
beforeEach(() => signIn());

async function open(settings: ListSettings, dataList: EnquiryListItem[]) {
  server.answerWith = () => ({ dataList, idCheckFlag: false, numberOfDaysLeftForIdCheck: 3 });
  const { result } = renderHook(() => useEnquiryList(settings), {
    wrapper: ({ children }: { children: ReactNode }) => createElement(Provider, { store, children }),
  });
  await act(settled);
  return {
    rows: () => result.current.list.rows,
    star: (item: EnquiryListItem) => result.current.operations.doMakeEnquiryFavourite(item),
    press(item: EnquiryListItem) {
      result.current.operations.onPressItem(item);
      const [route, params] = jest.mocked(navigate).mock.lastCall ?? [];
      return { route, ...(params as { from?: string; updateStateOnBack: UpdateStateOnBack }) };
    },
  };
}

const fresh = { enqId: 1, enquiryStatus: 'NEW' };
const live = { ...fresh, isBrivoloLive: true, isStudentAllowedToContactTutor: true };
const contacted = { enqId: 1, enquiryStatus: 'CONTACTED' };

test.each<[ListSettings, EnquiryListItem, string, string | undefined]>([
  [All, fresh, 'EnquiryDetailPage', undefined],
  [All, { ...fresh, isBrivoloLive: true }, 'EnquiryDetailPage', undefined],
  [All, contacted, 'ContactedMessageBoxPage', 'all'],
  [New, live, 'ContactedMessageBoxPage', 'all'],
  [Contacted, fresh, 'ContactedMessageBoxPage', 'contacted'],
  [Starred, live, 'EnquiryDetailPage', undefined],
  [Starred, contacted, 'ContactedMessageBoxPage', undefined],
])('a row opens the page that suits it: %#', async (settings, item, route, from) => {
  const opened = (await open(settings, [item])).press(item);
  expect([opened.route, opened.from]).toEqual([route, from]);
});

test('a transaction tutor always gets the transaction page, with the identity check of the last reply', async () => {
  await StorageUtils.setTransactionTutor(true);
  expect((await open(Contacted, [{ enqId: 9 }, contacted])).press(contacted)).toMatchObject({
    route: 'TransactionEnquiryPage',
    enquiryId: 1,
    itemIndex: 1,
    from: 'contacted',
    isExpiryState: false,
    numberOfDayLeft: 3,
  });
});

test('what a page hands back changes the row of that id in every list, whatever the index says', async () => {
  const rows = [1, 2, 3].map((enqId) => ({ enqId, isUnread: true }));
  const [all, fresh] = [await open(All, rows), await open(New, rows)];
  const { updateStateOnBack } = fresh.press({ enqId: 1 });

  act(() => {
    updateStateOnBack({ id: 1, itemIndex: 0, type: 'contacted' });
    updateStateOnBack({ id: 1, itemIndex: 0, type: 'read' });
    updateStateOnBack({ id: '3', itemIndex: 0, type: 'archive' });
    updateStateOnBack({ id: 99, itemIndex: 0, type: 'archive' });
    updateStateOnBack();
  });
  expect(fresh.rows()).toEqual([{ enqId: 2, isUnread: true }]);
  expect(all.rows()).toEqual([
    { enqId: 1, isUnread: false, enquiryStatus: 'CONTACTED' },
    { enqId: 2, isUnread: true },
  ]);
});

test("a star or a reminder set on an enquiry's page shows in every list, and a refused one in none", async () => {
  const [all, fresh] = [await open(All, [{ enqId: 1 }]), await open(New, [{ enqId: 1 }])];
  const at = new Date(2031, 2, 5, 12);
  for (const status of [false, true]) {
    server.answerWith = () => ({ status, success: status });
    await act(async () => {
      await toggleStar('1', false);
      await changeReminder('1', at).catch((error) => expect(error).toBeInstanceOf(Refusal));
    });
    const changed = { enqId: 1, ...(status && { isStarred: true, reminderDate: at.toISOString() }) };
    expect([all.rows(), fresh.rows()]).toEqual([[changed], [changed]]);
  }
});

test('a row leaves Starred with its star, but not with one that is set, nor while it has a reminder', async () => {
  const reminderDate = '2031-03-05T12:00:00Z';
  const [first, second, third] = [
    { enqId: 1, isStarred: true },
    { enqId: 2, isStarred: false, reminderDate },
    { enqId: 3, isStarred: true, reminderDate },
  ];
  const starred = await open(Starred, [first, second, third]);
  server.answerWith = () => ({ status: true });
  for (const row of [first, second, third]) await act(() => starred.star(row));
  expect(starred.rows()).toEqual([
    { ...second, isStarred: true },
    { ...third, isStarred: false },
  ]);
});

test("the newer home's lists send nothing of the filter that its dashboard cannot show", async () => {
  const filter: EnquiryFilterObject = [{ classLocation: ['ONLINE'] }, { enquiriesFilterList: [['CALL']] }];
  store.dispatch(StoreActions.updateFilterObj(filter));
  const bodies = [];
  for (const settings of [New, NEW]) {
    await open(settings, []);
    bodies.push(server.requests.at(-1)?.body);
  }
  await act(async () => void store.dispatch(StoreActions.resetFilter()));
  const page = { OFFSET: 0, MAX: 20, classLocation: ['ONLINE'] };
  expect(bodies).toEqual([
    { ...page, type: 'NEW', enquiriesFilterList: ['CALL'] },
    { ...page, type: 'NEW_ENQUIRY' },
  ]);
});

test('an ignored enquiry goes over to the Ignored list', async () => {
  const [fresh, ignored] = [await open(NEW, [{ enqId: 1 }, { enqId: 2 }]), await open(IGNORED, [])];
  server.answerWith = ({ body }) => ({ dataList: [{ enqId: body?.type === 'IGNORED' ? 1 : 2 }] });
  act(() => announceIgnored('1'));
  expect(fresh.rows()).toEqual([{ enqId: 2 }]);
  act(tellNews);
  await waitFor(() => expect(ignored.rows()).toEqual([{ enqId: 1 }]));
});
