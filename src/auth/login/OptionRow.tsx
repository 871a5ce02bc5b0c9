import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { ArticleLink, CheckBox, LinkText, NoticeStrip, Text } from '@/widgets';
import { useCountdown } from '@/widgets/countdown/useCountdown';
import type { Login } from './useLogin';

type OptionRowProps = { login: Login; isPasswordShown: boolean; onShowPassword(isShown: boolean): void };

const FORGOT_PASSWORD_PAGE = `${settings.SERVER_BASE_URL}/register/forgotPassword?_showMobileWeb=true`;
/** The countdown shows a whole second each of 30 down to 0. */
const SECONDS_UNTIL_RESEND = 31;

/** The row under the password field. */
export function OptionRow({ login, isPasswordShown, onShowPassword }: OptionRowProps) {
  const { sent, showOtpRetryin30mins } = login.otp;
  return (
    <>
      <View style={styles.row}>
        <CheckBox
          checked={isPasswordShown}
          onPress={onShowPassword}
          color={Theme.SECONDARY_COLOR}
          fontSize={Theme.FONT_SIZE_XXXLARGE}
          containerStyle={styles.tickBox}
        >
          <Text variant="body" tone="muted">
            Show Password
          </Text>
        </CheckBox>
        {sent ? (
          <Resend key={sent.at} sentAt={sent.at} login={login} />
        ) : (
          <LinkText onPress={() => void openDirectLink(FORGOT_PASSWORD_PAGE)}>Forgot Password?</LinkText>
        )}
      </View>
      {showOtpRetryin30mins && !sent ? <OtpWarning /> : null}
    </>
  );
}

function Resend({ sentAt, login }: { sentAt: number; login: Login }) {
  const [secondsToWait] = useState(() => SECONDS_UNTIL_RESEND - Math.floor((clock.moment() - sentAt) / 1000));
  const secondsLeft = useCountdown(secondsToWait);
  if (secondsLeft > 0) {
    return (
      <Text variant="body" tone="muted" style={styles.countdown}>{`Resend OTP in ${secondsLeft - 1}s`}</Text>
    );
  }
  if (login.otp.showOtpRetryin30mins) return null;
  return (
    <LinkText onPress={login.askForOtp} disabled={login.isSendingOtp || login.loading}>
      Resend OTP
    </LinkText>
  );
}

function OtpWarning() {
  return (
    <NoticeStrip kind="trouble" role="alert" style={styles.warning}>
      Looks like you are having difficulty receiving OTP. Please enter the OTP above if you have received it.
      Else reach out to our
      <ArticleLink url={settings.CONTACT_PAGE_URL}>{' support team'}</ArticleLink>
      {' and they will be happy to help.'}
    </NoticeStrip>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 4,
  },
  tickBox: { gap: 6 },
  countdown: { fontVariant: ['tabular-nums'] },
  warning: { marginTop: Theme.SPACE_SMALL },
});
