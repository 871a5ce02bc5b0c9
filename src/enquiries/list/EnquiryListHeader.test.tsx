import { fakeServer, signIn } from '@test/fakeServer';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { EnquiryListHeader } from './EnquiryListHeader';

fakeServer();

async function show(tutorType: string, props: ComponentProps<typeof EnquiryListHeader>) {
  await signIn();
  await StorageUtils.setTutorType(tutorType);
  const data = {
    TOTALALL: 120,
    ALL: 7,
    TOTALNEW: 30,
    NEW: 2,
    showReducedCoinsEnq: true,
    reducedCoinsEnqCount: 1,
  };
  store.dispatch(StoreActions.updateEnquiryCountsObject({ data, completedPointsForTutorPartner: 6 }));
  render(
    <Provider store={store}>
      <EnquiryListHeader {...props} />
    </Provider>,
  );
}

const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
const REDUCED = ['Reduced Coins', '1 Enquiry'];

test.each([
  ['All', 'ASPIRING_TUTOR', ['120 Total', '7 Unread', ...REDUCED, 'Next Level: Tutor Partner', '6/7']],
  ['New', 'FREE_TUTOR', ['30 Total', '2 Unread', ...REDUCED, 'Be a Tutor Partner']],
  ['Starred', 'STANDARD', [...REDUCED, 'Top Tutor Eligibility', '0/5']],
  ['Contacted', 'ASPIRING_TUTOR', []],
  ['NewEquiry', 'SUPER_TUTOR', ['All', 'Not Viewed']],
] as const)('the header of %s for a %s', async (tab, tutorType, expected) => {
  await show(tutorType, { tab, isAccountDeactivated: true });
  expect(texts()).toEqual(expected);
});

test('the newer header tells of a deactivation until it is closed, and reports its switch', async () => {
  const onOptionChange = jest.fn();
  const deactivationDetails = {
    deactivationType: { name: 'TEMP' },
    nextReactivationDate: '2024-03-05T10:00:00',
  };
  await show('STANDARD', {
    tab: 'NewEquiry',
    isAccountDeactivated: true,
    deactivationDetails,
    onOptionChange,
  });
  const banner =
    /Temporarily Deactivated until 5th Mar 24 because .* To Activate your account again, click here/;
  expect(screen.getByText(banner)).toBeTruthy();

  fireEvent.press(screen.getByLabelText('Close notice'));
  fireEvent.press(screen.getByText('Not Viewed'));
  expect(screen.queryByText(banner)).toBeNull();
  expect(onOptionChange).toHaveBeenCalledWith('Not viewed');
});
