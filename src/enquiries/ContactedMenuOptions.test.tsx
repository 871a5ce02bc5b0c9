import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ContactedMenuOptions, type MenuEnquiry } from './ContactedMenuOptions';

const actions = {
  reportInaccurateAction: jest.fn(),
  toggleNotInterested: jest.fn(),
  unArchiveAction: jest.fn(),
};
const CONVERT = 'Convert to Student';

test.each<[Partial<MenuEnquiry>, Partial<ComponentProps<typeof ContactedMenuOptions>>, string[]]>([
  [{}, {}, [CONVERT, 'Report an Issue', 'Archive']],
  [{}, { fromTransactionTutor: true }, ['Report an Issue', 'Archive']],
  [{ isArchive: true }, {}, [CONVERT, 'Unarchive']],
  [{ isFree: true }, {}, [CONVERT, 'Archive']],
  [{ isJob: true }, {}, [CONVERT, 'Archive']],
  [{ isReportInaccurate: true }, {}, [CONVERT, 'Archive']],
  [{}, { reportInaccurateAction: undefined, toggleNotInterested: undefined }, [CONVERT]],
])('the options of %j with %j', (flags, host, labels) => {
  render(<ContactedMenuOptions enquiryItem={{ enqId: 1, ...flags }} {...actions} {...host} />);
  fireEvent.press(screen.getByLabelText('Enquiry options'));
  expect(screen.getAllByRole('menuitem').map((option) => option.props.accessibilityLabel)).toEqual(labels);
});
