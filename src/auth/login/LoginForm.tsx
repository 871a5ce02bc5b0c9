import { useRef, useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import type { CountryListReply } from '@/services/account/api';
import { Icon, type IconName, Theme } from '@/theme';
import {
  Button,
  ErrorLine,
  type FieldHandle,
  InputWithButtonInside,
  LinkText,
  LogInInputWithErrorBlock,
  Spinner,
} from '@/widgets';
import { CountryPicker } from '@/widgets/contact/CountryPicker';
import { LoginFooter } from './LoginFooter';
import { type IdKind, INVALID_PHONE, type OtpChannel } from './loginRules';
import { OptionRow } from './OptionRow';
import type { Login } from './useLogin';

const ID_FIELDS: Record<IdKind, TextInputProps> = {
  email: { placeholder: 'Email ID', keyboardType: 'email-address', autoComplete: 'email' },
  phone: { placeholder: 'Phone Number', keyboardType: 'numeric', autoComplete: 'tel-national' },
};

const OTP_PLACEHOLDERS: Record<OtpChannel, string> = {
  email: 'Enter password or OTP sent to above email',
  whatsapp: 'Enter password or OTP sent on Whatsapp',
  sms: 'Enter password or OTP sent to above phone',
};

const NARROW_PHONE = 375;

/** The e-mail form and the phone form. */
export function LoginForm({ login, countries }: { login: Login; countries: CountryListReply | undefined }) {
  const [isPasswordShown, setPasswordShown] = useState(false);
  const passwordField = useRef<FieldHandle>(null);
  const { width } = useScreenSize();
  const { sent, showOtpField } = login.otp;
  const isPhoneForm = login.form === 'phone';
  const idLine = login.idError ?? (isPhoneForm && !login.isPhoneValid ? INVALID_PHONE : undefined);
  const submit = login.loading ? undefined : () => login.doFinalCheck();
  const longPlaceholder = { fontSize: width < NARROW_PHONE ? 11.5 : Theme.FONT_SIZE_MEDIUM };

  return (
    <>
      <View style={styles.idRow}>
        {isPhoneForm ? (
          <CountryPicker
            isLarge
            countries={countries}
            countryId={login.countryId}
            onPick={login.pickCountry}
          />
        ) : null}
        <LogInInputWithErrorBlock
          {...ID_FIELDS[login.form]}
          fieldIcon={isPhoneForm ? undefined : <FieldIcon name="mail" />}
          value={login.id}
          onChangeText={login.typeId}
          onFocus={login.checkEmptyInputs}
          isValid={login.idError === undefined}
          autoCapitalize="none"
          enterKeyHint="next"
          blurOnSubmit={false}
          onSubmitEditing={login.password === '' ? () => passwordField.current?.focus() : submit}
          placeholderTextColor={Theme.TEXT_LIGHT_COLOR}
          style={styles.idField}
          textInputStyle={[styles.input, isPhoneForm && styles.withoutIcon]}
        />
      </View>
      {idLine ? <ErrorLine message={idLine} /> : null}

      <InputWithButtonInside
        ref={passwordField}
        placeholder={sent ? OTP_PLACEHOLDERS[sent.channel] : 'Password'}
        fieldIcon={<FieldIcon name="lock" />}
        value={login.password}
        onChangeText={login.typePassword}
        onFocus={login.checkEmptyInputs}
        isValid={login.passwordError === undefined}
        errorMessage={login.passwordError}
        secureTextEntry={!isPasswordShown}
        isExact
        maxLength={50}
        autoCapitalize="none"
        autoComplete={sent ? 'one-time-code' : 'current-password'}
        enterKeyHint="go"
        onSubmitEditing={submit}
        showOtp={login.isSendingOtp || (showOtpField && !sent)}
        isSendingOtp={login.isSendingOtp}
        buttonText={
          <LinkText onPress={login.askForOtp} disabled={login.loading}>
            Get OTP
          </LinkText>
        }
        placeholderTextColor={Theme.TEXT_LIGHT_COLOR}
        style={styles.passwordField}
        textInputStyle={[styles.input, sent && login.password === '' && longPlaceholder]}
      />
      <OptionRow login={login} isPasswordShown={isPasswordShown} onShowPassword={setPasswordShown} />

      {login.loading ? (
        <Spinner size={28} style={styles.submit} />
      ) : (
        <>
          <Button onPress={submit} containerStyle={styles.submit} textStyleProp={styles.submitText}>
            Login
          </Button>
          <LoginFooter />
        </>
      )}
    </>
  );
}

function FieldIcon({ name }: { name: IconName }) {
  return <Icon name={name} size={20} color={Theme.TEXT_LIGHT_COLOR} />;
}

const styles = StyleSheet.create({
  idRow: { flexDirection: 'row', gap: 8 },
  idField: { flex: 1 },
  passwordField: { marginTop: 14 },
  input: { minHeight: 48, paddingRight: 2, fontSize: Theme.FONT_SIZE_LARGE },
  withoutIcon: { paddingLeft: 12 },
  submit: { flexGrow: 0, minHeight: 50, marginTop: 14 },
  submitText: { fontSize: Theme.FONT_SIZE_LARGE },
});
