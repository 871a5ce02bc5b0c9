// The app is type-checked against the phone forms alone. This makes the compiler refuse a browser form
// that lacks one of their exports, or gives it another type.
type Fits<PhoneForm, BrowserForm extends PhoneForm> = BrowserForm;

export type SameForms = [
  Fits<typeof import('../DateField'), typeof import('../DateField.web')>,
  Fits<typeof import('../MapView'), typeof import('../MapView.web')>,
  Fits<typeof import('../OptionPicker'), typeof import('../OptionPicker.web')>,
  Fits<typeof import('../PhoneShell'), typeof import('../PhoneShell.web')>,
  Fits<typeof import('../Refresh'), typeof import('../Refresh.web')>,
  Fits<typeof import('../SliderTrack'), typeof import('../SliderTrack.web')>,
  Fits<typeof import('../appChrome'), typeof import('../appChrome.web')>,
  Fits<typeof import('../backButton'), typeof import('../backButton.web')>,
  Fits<typeof import('../browser'), typeof import('../browser.web')>,
  Fits<typeof import('../calls'), typeof import('../calls.web')>,
  Fits<typeof import('../cookies'), typeof import('../cookies.web')>,
  Fits<typeof import('../database'), typeof import('../database.web')>,
  Fits<typeof import('../device'), typeof import('../device.web')>,
  Fits<typeof import('../dialogs'), typeof import('../dialogs.web')>,
  Fits<typeof import('../keyValue'), typeof import('../keyValue.web')>,
  Fits<typeof import('../keyboard'), typeof import('../keyboard.web')>,
  Fits<typeof import('../lifecycle'), typeof import('../lifecycle.web')>,
  Fits<typeof import('../links'), typeof import('../links.web')>,
  Fits<typeof import('../notifications'), typeof import('../notifications.web')>,
  Fits<typeof import('../otherApps'), typeof import('../otherApps.web')>,
  Fits<typeof import('../outOfReach'), typeof import('../outOfReach.web')>,
  Fits<typeof import('../permissions'), typeof import('../permissions.web')>,
  Fits<typeof import('../push'), typeof import('../push.web')>,
  Fits<typeof import('../secret'), typeof import('../secret.web')>,
  Fits<typeof import('../sharedItems'), typeof import('../sharedItems.web')>,
  Fits<typeof import('../storeUpdate'), typeof import('../storeUpdate.web')>,
  Fits<typeof import('../telemetry'), typeof import('../telemetry.web')>,
  Fits<typeof import('../transfer'), typeof import('../transfer.web')>,
];
