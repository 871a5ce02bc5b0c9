import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadCountries } from '@/services/account/api';
import { DeviceRegister } from '@/services/device/DeviceRegister';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import { useHeader } from '@/services/navigation/screenHooks';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { Theme } from '@/theme';
import { ArticleLink, ButtonFullWidth, FormPage, RadioButton, Spinner, Text } from '@/widgets';
import { PersonFields } from './PersonFields';
import { TeachingFields } from './TeachingFields';
import { useSignUp } from './useSignUp';

const PROVIDER_TYPES = [
  { label: 'I am an Individual', providerType: 'INDIVIDUAL' },
  { label: 'I run an Institute', providerType: 'COMPANY' },
] as const;

export function SignUp() {
  useHeader({ title: 'Sign Up as Tutor' });
  const countries = useLoaded(loadCountries);
  const signUp = useSignUp(countries.data);
  useEffect(() => inBackground(DeviceRegister.registerIfForgotten(), 'Registering the device'), []);

  if (countries.status === 'loading') return <Spinner />;
  return (
    <FormPage contentContainerStyle={styles.fields}>
      <View role="radiogroup" style={styles.types}>
        {PROVIDER_TYPES.map(({ label, providerType }) => (
          <RadioButton
            key={providerType}
            checked={providerType === signUp.choices.providerType}
            onPress={() => signUp.choose({ providerType })}
          >
            {label}
          </RadioButton>
        ))}
      </View>
      <PersonFields signUp={signUp} countries={countries.data} />
      <TeachingFields signUp={signUp} />
      <ButtonFullWidth
        isSubmitting={signUp.isSubmitting}
        onPress={signUp.signUpUser}
        containerStyle={styles.create}
      >
        {'Create Profile '}
      </ButtonFullWidth>
      <Text variant="note" tone="muted" style={styles.terms}>
        By Signing Up, you agree to our
        <ArticleLink url={ApiEndpoints.TERMS_LINK}>{' Terms of Use'}</ArticleLink>
        {' and'}
        <ArticleLink url={ApiEndpoints.PRIVACY_LINK}>{' Privacy Policy'}</ArticleLink>
      </Text>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: Theme.SPACE_MEDIUM, paddingTop: 0 },
  types: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_XXLARGE },
  create: { marginTop: Theme.SPACE_XLARGE },
  terms: {
    alignSelf: 'center',
    maxWidth: 210,
    marginTop: Theme.SPACE_MEDIUM,
    lineHeight: 22,
    textAlign: 'center',
  },
});
