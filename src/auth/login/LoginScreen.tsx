import { useEffect } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import { FormScroll } from '@/platform/controls/keyboard';
import { loadCountries } from '@/services/account/api';
import { useTimers } from '@/services/clock';
import { DeviceRegister } from '@/services/device/DeviceRegister';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Icon, Pictures, Shadows, Theme } from '@/theme';
import { layout, MySnackBar, TextBigBolder, TextBolder, TopBar, Touchable } from '@/widgets';
import { Logo } from '../Logo';
import { LoginForm } from './LoginForm';
import type { IdKind, LoginMessage } from './loginRules';
import { useLogin } from './useLogin';

const FORM_TITLES = { email: 'Login with Email', phone: 'Login With Phone' };
const GOOD_NEWS_TIME = 5000;

export function LoginScreen() {
  const countries = useLoaded(loadCountries).data;
  const login = useLogin(countries);
  const close = useCloseScreen();
  useEffect(() => inBackground(DeviceRegister.registerIfForgotten(), 'Registering the device'), []);

  function openForm(form: IdKind) {
    login.openForm(form);
    // Home's code arrives while the provider types.
    NavigationService.preload('DashboardNavigationDrawer');
  }

  const topLabel = login.showHomePage ? 'Login to your Account' : FORM_TITLES[login.form];
  return (
    <View style={layout.fill}>
      <TopBar title={topLabel} onBack={login.showHomePage ? close : login.showOptions} />
      <ImageBackground source={Pictures.gray_bg} style={styles.ground} imageStyle={styles.groundPicture}>
        <FormScroll contentContainerStyle={styles.body}>
          <Logo style={styles.logo} />
          <TextBigBolder style={styles.topLabel}>{topLabel}</TextBigBolder>
          {login.showHomePage ? (
            <>
              <LoginOption icon="mail" label="Login with Email" onPress={() => openForm('email')} />
              <LoginOption icon="phone" label="Login with Phone" onPress={() => openForm('phone')} />
            </>
          ) : (
            <LoginForm login={login} countries={countries} />
          )}
        </FormScroll>
      </ImageBackground>
      {login.message ? <MessageBar message={login.message} onHide={login.hideMessage} /> : null}
    </View>
  );
}

function LoginOption({ icon, label, onPress }: { icon: 'mail' | 'phone'; label: string; onPress(): void }) {
  return (
    <Touchable onPress={onPress} style={styles.option}>
      <View style={styles.disc}>
        <Icon name={icon} size={22} color={Theme.SECONDARY_COLOR} />
      </View>
      <TextBolder variant="subtitle" style={layout.fill}>
        {label}
      </TextBolder>
      <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />
    </Touchable>
  );
}

function MessageBar({ message, onHide }: { message: LoginMessage; onHide(): void }) {
  const timers = useTimers();
  const hide = useStableCallback(onHide);
  useEffect(
    () => (message.kind === 'positive' ? timers.after(GOOD_NEWS_TIME, hide) : undefined),
    [message, timers, hide],
  );
  return (
    <MySnackBar
      message={message.text}
      messageType={message.kind}
      actionText="Dismiss"
      onActionPress={hide}
      containerStyle={styles.messageBar}
      messageStyle={styles.messageText}
    />
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: Theme.LIGHT_GREY_COLOR },
  groundPicture: { width: '100%', height: '100%' },
  // The room at the end lets the last line scroll clear of the message bar.
  body: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 40, paddingBottom: 120 },
  logo: { alignSelf: 'center' },
  topLabel: { marginTop: 20, marginBottom: 28 },
  option: {
    boxShadow: Shadows.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginBottom: 14,
    padding: 14,
    borderRadius: 12,
    backgroundColor: Theme.WHITE_COLOR,
  },
  disc: { padding: 11, borderRadius: 999, backgroundColor: Theme.BLUE_BACKGROUND },
  messageBar: { margin: 12 },
  messageText: { fontSize: Theme.FONT_SIZE_MEDIUM },
});
