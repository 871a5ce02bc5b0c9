import type { ReactNode } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { Pictures, Theme } from '@/theme';
import {
  ButtonFullWidth,
  FadingLabel,
  FormPage,
  InputFieldWithErrorButton,
  LinkText,
  TextBolder,
  TopBar,
} from '@/widgets';
import { StepFrame } from '../../onboarding/StepFrame';
import { StepTitle } from '../../onboarding/StepTitle';
import { CODE_LENGTH, type ContactCheck } from './useContactCheck';

type Props = {
  check: ContactCheck;
  title: string;
  picture: ImageRequireSource;
  label: string;
  contactField: ReactNode;
  codePlaceholder: string;
  /** Stand under "Verify". */
  children: ReactNode;
};

const SMALL_PHONE = { width: 360, height: 640 };

export function ContactCheckScreen({
  check,
  title,
  picture,
  label,
  contactField,
  codePlaceholder,
  children,
}: Props) {
  const { width, height } = useScreenSize();
  const { codeField, otpSent } = check;
  const isCrowded = width < SMALL_PHONE.width && codeField.value === '';
  return (
    <StepFrame loaded={check.origin} wayOut={{ label: 'Logout', onPress: check.logOut }}>
      {check.origin.data ? null : (
        <TopBar
          beforeTitle={
            <Image source={Pictures.brivolo_mark} accessibilityLabel="Brivolo" style={styles.mark} />
          }
          right={
            <LinkText onPress={check.logOut} style={styles.logout}>
              Logout
            </LinkText>
          }
        />
      )}
      <FormPage>
        <StepTitle>{title}</StepTitle>
        <Image
          source={picture}
          resizeMode="contain"
          style={[styles.picture, { height: height < SMALL_PHONE.height ? 72 : 150 }]}
        />
        <View style={styles.fields}>
          <View style={styles.contact}>
            <TextBolder variant="note">{label}</TextBolder>
            {contactField}
          </View>
          <FadingLabel label="OTP" placeholder={codePlaceholder} isFilled={false} stays>
            {(field) => (
              <InputFieldWithErrorButton
                {...field}
                {...codeField}
                keyboardType="numeric"
                autoComplete="one-time-code"
                // A limit of the field's own would cut a pasted "980 881".
                onChangeText={(typed) =>
                  codeField.onChangeText(typed.replace(/\D/g, '').slice(0, CODE_LENGTH))
                }
                onSubmitEditing={() => check.verify()}
                textInputStyle={isCrowded && styles.longPlaceholder}
                showButton
                buttonText={otpSent ? 'OTP Sent' : 'Resend OTP'}
                onButtonpress={otpSent ? undefined : check.resendOtp}
              />
            )}
          </FadingLabel>
        </View>
        <ButtonFullWidth isSubmitting={check.isVerifying} onPress={check.verify}>
          Verify
        </ButtonFullWidth>
        {children}
      </FormPage>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  mark: { width: 32, height: 32 },
  logout: { paddingHorizontal: Theme.SPACE_LARGE },
  picture: { width: 200, alignSelf: 'center' },
  fields: { gap: Theme.SPACE_MEDIUM },
  contact: { gap: Theme.SPACE_SMALL },
  longPlaceholder: { paddingRight: 0, fontSize: Theme.FONT_SIZE_SMALL },
});
