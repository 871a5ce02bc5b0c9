// The widget kit. Video, countdown and the feature widgets are imported from their own folders, so that
// the first screen does not pay for them.

export type { LoadStatus } from '@/services/hooks/useLoaded';
export { BackButton } from './buttons/BackButton';
export {
  BorderButton,
  Button,
  ButtonFullWidth,
  ButtonInMiddle,
  ButtonWithImage,
  CircularButton,
  WhiteButton,
} from './buttons/buttons';
export { IconButton } from './buttons/IconButton';
export { IconLink } from './buttons/IconLink';
export { Touchable, touchLine } from './buttons/Touchable';
export { CheckBox, CheckBoxWithLabel } from './choices/CheckBox';
export { CheckboxGroup, type CheckboxItem } from './choices/CheckboxGroup';
export { DropDown } from './choices/DropDown';
export { LabelledChoice } from './choices/LabelledChoice';
export { RadioButton, RadioGroup } from './choices/RadioGroup';
export { SelectField, TimeZonePickerSelect } from './choices/SelectField';
export { Slider } from './choices/Slider';
export { Switch } from './choices/Switch';
export { CountryBox, CountryCodeWithPhoneNumber } from './contact/CountryCodeWithPhoneNumber';
export { EditEmailAddress } from './contact/EditEmailAddress';
export { Card, Divider } from './frames/cards';
export { FormFooter, FormPage, useScrollIntoView, useShownWhenOpen } from './frames/FormPage';
export { IconTabBar } from './frames/IconTabBar';
export { PillTabBar } from './frames/PillTabBar';
export { SectionCard } from './frames/SectionCard';
export { TopBar } from './frames/TopBar';
export { plainText } from './html/readHtml';
export { SafeHtml } from './html/SafeHtml';
export { ErrorLine } from './inputs/ErrorLine';
export { FadingLabel } from './inputs/FadingLabel';
export { figureField, readFigure } from './inputs/figureField';
export {
  Input,
  InputFieldWithErrorButton,
  InputFieldWithErrorNew,
  InputWithButtonInside,
  InputWithErrorBlock,
  LogInInputWithErrorBlock,
  MultiLineInput,
  PriceInput,
  PromoCodeInputWithErrorBlock,
} from './inputs/inputs';
export { inputValidations, passesValidation } from './inputs/inputValidations';
export { Labelled, LabelledInput, REQUIRED_MARK } from './inputs/labelledFields';
export { SearchBar } from './inputs/SearchBar';
export type { FieldHandle } from './inputs/useFieldHandle';
export { useForm, validateInput } from './inputs/useForm';
export { layout } from './layout';
export { ChecklistRow, TickOrArrow } from './lists/ChecklistRow';
export { useSettling } from './lists/useSettling';
export { AnchoredPopover } from './modals/AnchoredPopover';
export { AppModal } from './modals/AppModal';
export { ConfirmationCard } from './modals/ConfirmationCard';
export { ConfirmationHost, confirm } from './modals/confirm';
export { InfoPopover } from './modals/InfoPopover';
export { type MenuOption, OptionsMenu, PopoverMenu } from './modals/OptionsMenu';
export { NoticeModal, type PopupButton, PopupCard } from './modals/PopupCard';
export { SnackBarHost } from './modals/SnackBarHost';
export { Glyph, type GlyphSource } from './pictures/Glyph';
export { PersonAvatar } from './pictures/PersonAvatar';
export { RemoteImage } from './pictures/RemoteImage';
export { Badge } from './status/Badge';
export { BottomPopup } from './status/BottomPopup';
export { DoneMark } from './status/DoneMark';
export { EmptyState, type EmptyStateProps } from './status/EmptyState';
export { LoadFrame } from './status/LoadFrame';
export { MySnackBar } from './status/MySnackBar';
export { NoticeStrip } from './status/NoticeStrip';
export { PaymentNotice } from './status/PaymentNotice';
export { Pill, type PillProps } from './status/Pill';
export { Spinner, SpinnerWithLabel } from './status/Spinner';
export { StepsView } from './status/StepsView';
export {
  CategoryAutoComplete,
  LanguageAutoComplete,
  LocalityAutoComplete,
  LocalityAutoCompleteForAddingSchool,
} from './suggestions/autoCompletes';
export { GoogleLocalityAutoComplete, isTooCoarse } from './suggestions/GoogleLocalityAutoComplete';
export { LostLookup, useLookup } from './suggestions/useLookup';
export { ArticleLink } from './text/ArticleLink';
export { BulletList } from './text/BulletList';
export { LinkText } from './text/LinkText';
export { LogOutLink } from './text/LogOutLink';
export { DetailItem, ValueRow } from './text/labelledValues';
export { NumberedPoint } from './text/NumberedPoint';
export { ListItemAvtarText, Text, TextBigBolder, TextBold, TextBolder, type TextProps } from './text/Text';
export {
  CardSection,
  CardWithView,
  circularButton,
  DropDownWithoutArrow,
  Header,
  InputWithImageButtonInside,
  LoadingGifPlaceholder,
  MultiLineButton,
  MultiLineWhiteButton,
  RoundedCheckBox,
  SectionedCheckboxGroup,
  WhiteButtonFullWidth,
} from './unusedWidgets';
