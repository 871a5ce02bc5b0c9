import { StyleSheet, View } from 'react-native';
import type { CountryListReply } from '@/services/account/api';
import { Theme } from '@/theme';
import {
  CountryCodeWithPhoneNumber,
  ErrorLine,
  FadingLabel,
  InputWithErrorBlock,
  layout,
  SelectField,
  TextBolder,
} from '@/widgets';
import { CountryPicker } from '@/widgets/contact/CountryPicker';
import type { SignUpForm } from './useSignUp';

const TEXTS = {
  INDIVIDUAL: {
    label: 'Full Name',
    error: 'Please enter your Full Name',
    name: 'Full name Eg: Asha Menon',
    email: 'Email Eg: asha@example.com',
  },
  COMPANY: {
    label: 'Institute Name',
    error: 'Please enter your Institute Name',
    name: 'Institute name e.g. Lotus Academy',
    email: 'Email Eg: office@example.com',
  },
};

const GENDERS = [
  { label: 'Male', value: 'MALE' },
  { label: 'Female', value: 'FEMALE' },
  { label: 'Other', value: 'OTHER' },
  { label: 'Prefer not to say', value: 'UNKNOWN' },
];

/** Who signs up, and how they are reached. */
export function PersonFields({
  signUp,
  countries,
}: {
  signUp: SignUpForm;
  countries: CountryListReply | undefined;
}) {
  const { form, choices } = signUp;
  const texts = TEXTS[choices.providerType];
  const isCompany = choices.providerType === 'COMPANY';
  const isFilled = (key: keyof typeof form.values) => form.values[key] !== '';
  const mobile = form.field('MOBILE');

  return (
    <>
      <FadingLabel label={texts.label} placeholder={texts.name} isFilled={isFilled('fullName')}>
        {(field) => (
          <InputWithErrorBlock
            {...field}
            {...form.field('fullName')}
            errorMessage={texts.error}
            autoCapitalize="words"
          />
        )}
      </FadingLabel>
      {isCompany ? (
        <FadingLabel
          label="Contact Person"
          placeholder="Owner or Contact Person's Name"
          isFilled={isFilled('name')}
        >
          {(field) => (
            <InputWithErrorBlock
              {...field}
              {...form.field('name')}
              errorMessage="Please enter Owner or Contact Person's Name"
              autoCapitalize="words"
            />
          )}
        </FadingLabel>
      ) : null}
      <FadingLabel label=" Email" placeholder={texts.email} isFilled={isFilled('username')}>
        {(field) => (
          <InputWithErrorBlock
            {...field}
            {...form.field('username')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
          />
        )}
      </FadingLabel>
      <FadingLabel label=" Mobile Number" placeholder="Mobile Number" isFilled={isFilled('MOBILE')}>
        {(field) => (
          <View>
            <View style={styles.phoneRow}>
              <CountryPicker
                countries={countries}
                countryId={choices.countryId}
                onPick={signUp.pickCountry}
              />
              <CountryCodeWithPhoneNumber
                {...field}
                ref={mobile.ref}
                phoneNumber={mobile.value}
                changeText={(_name, typed) => mobile.onChangeText(typed)}
                isValid={mobile.isValid}
                style={layout.fill}
              />
            </View>
            {mobile.isValid ? null : <ErrorLine message="Please enter a valid phone number" />}
          </View>
        )}
      </FadingLabel>
      {isCompany ? null : (
        <View style={layout.lines}>
          <TextBolder variant="note">Gender</TextBolder>
          <SelectField
            label="Gender"
            placeholder="Select Gender"
            options={GENDERS}
            value={choices.gender}
            onChange={(gender) => signUp.choose({ gender })}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ phoneRow: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM } });
