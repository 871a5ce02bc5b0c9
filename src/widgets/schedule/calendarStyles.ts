import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { screenSize } from '@/platform/device';
import { Fonts, Shadows, Theme } from '@/theme';

const { width } = screenSize();

const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
const circle = (size: number): ViewStyle => ({
  ...centred,
  width: size,
  height: size,
  borderRadius: size / 2,
});
const smallGrey: TextStyle = { fontSize: Theme.FONT_SIZE_SMALL, color: Theme.MEDIUM_TXT_COLOR };
const field = {
  minHeight: 44,
  padding: 10,
  borderWidth: 1,
  borderColor: Theme.BORDER_COLOR,
  borderRadius: Theme.BORDER_RADIUS,
};
const action = {
  minHeight: 44,
  paddingHorizontal: Theme.SPACE_XLARGE,
  paddingVertical: 11,
  fontFamily: Fonts.medium,
  textAlign: 'center',
} as const;
const filledAction = {
  ...action,
  alignSelf: 'flex-start',
  overflow: 'hidden',
  borderRadius: Theme.BORDER_RADIUS,
  backgroundColor: Theme.SECONDARY_COLOR,
  color: Theme.WHITE_COLOR,
} as const;

/** The common look of the calendar, availability and class screens. */
export const calendarStyles = StyleSheet.create({
  // The week view. The calendar lays its event boxes over these sizes: one point is one minute.
  eventContainer: { flexDirection: 'row', width },
  calTimeContainer: { width: width * 0.1 },
  calTime: { ...smallGrey, marginTop: -10, fontSize: Theme.FONT_SIZE_XSMALL, textAlign: 'center' },
  eventHighlight: {
    width: width * 0.9,
    height: 60,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  greenCircleBackground: { ...circle(60), backgroundColor: Theme.PRIMARY_COLOR },

  // Forms.
  pageContainer: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
  container: { padding: Theme.SPACE_XLARGE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: Theme.SPACE_LARGE,
  },
  heading: { flexShrink: 1, fontFamily: Fonts.medium, fontSize: Theme.FONT_SIZE_XXLARGE },
  label: { marginTop: Theme.SPACE_LARGE, fontFamily: Fonts.medium, color: Theme.MEDIUM_TXT_COLOR },
  dateTimeBlock: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Theme.INPUT_PADDING },
  dateInput: field,
  timeField: field,
  link: { color: Theme.SECONDARY_COLOR },
  submitButton: filledAction,
  positiveButton: filledAction,
  negativeButton: { ...action, color: Theme.SECONDARY_COLOR },
  greyDot: { ...circle(2), marginHorizontal: 6, backgroundColor: Theme.LIGHT_TXT_COLOR },
  repeatClassPopup: { padding: Theme.SPACE_XLARGE, borderRadius: 10, backgroundColor: Theme.WHITE_COLOR },
  selectedWeekDayBackground: { ...circle(30), backgroundColor: Theme.SECONDARY_COLOR },

  // Invitees and their search.
  attendeeItemContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingVertical: Theme.INPUT_PADDING,
  },
  attendeeImageBackground: { ...circle(40), overflow: 'hidden', backgroundColor: Theme.PRIMARY_COLOR },
  attendeeListStyle: { marginTop: Theme.INPUT_PADDING },
  autocompleteContainer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  autocompleteContainerInput: { ...field, backgroundColor: Theme.WHITE_COLOR },
  listStyle: { maxHeight: 200, zIndex: 1, overflow: 'scroll' },
  listContainerStyle: {
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
  searchStudentSubText: smallGrey,
});
