import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { store } from '@/services/store/store';
import type { EnquiryListItem } from '../api';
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
    enquiryType: 'CONTACTED',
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
  const unread = (list: typeof all) => list.rows().map((row) => [row.enqId, row.isUnread]);

  act(() => {
    updateStateOnBack({ id: 1, itemIndex: 0, type: 'contacted' });
    updateStateOnBack({ id: 1, itemIndex: 0, type: 'read' });
    updateStateOnBack({ id: '3', itemIndex: 0, type: 'archive' });
    updateStateOnBack({ id: 99, itemIndex: 0, type: 'archive' });
    updateStateOnBack();
  });
  expect(unread(fresh)).toEqual([[2, true]]);
  expect(unread(all)).toEqual([
    [1, false],
    [2, true],
  ]);
});
