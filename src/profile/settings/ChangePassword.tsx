import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import {
  Button,
  ErrorLine,
  FadingLabel,
  FormFooter,
  FormPage,
  InputWithErrorBlock,
  Text,
  TextBolder,
} from '@/widgets';
import { changePassword } from './api';

/** For an account that was given a temporary password. The server compares and judges the two fields. */
export function ChangePassword() {
  const [newPassword, setNewPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [errorMsg, setErrorMsg] = useState('');

  const [save, isSubmitting] = useSubmitOnce(async () => {
    if (!newPassword || !repeated) return setErrorMsg('Please enter the fields');
    setErrorMsg('');
    await changePassword(newPassword, repeated);
    navigate('DashboardNavigationDrawer');
  }, useTellRefusalBy(setErrorMsg));

  return (
    <FormPage edgeToEdge style={styles.page}>
      <View style={styles.band}>
        <TextBolder role="heading" variant="headline">
          Change Password
        </TextBolder>
        <Text variant="body" tone="muted">
          Change your Brivolo Password.
        </Text>
      </View>
      <View style={styles.fields}>
        <PasswordField label="New Password" value={newPassword} onChangeText={setNewPassword} />
        <PasswordField label="Confirm New Password" value={repeated} onChangeText={setRepeated} />
      </View>
      <FormFooter>
        {errorMsg ? <ErrorLine message={errorMsg} /> : null}
        <Button isSubmitting={isSubmitting} onPress={save}>
          Save Changes
        </Button>
      </FormFooter>
    </FormPage>
  );
}

function PasswordField({
  label,
  ...text
}: {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
}) {
  return (
    <FadingLabel label={label} placeholder={label} isFilled={text.value !== ''}>
      {(field) => (
        <InputWithErrorBlock
          isValid
          secureTextEntry
          autoCapitalize="none"
          autoComplete="new-password"
          {...field}
          {...text}
        />
      )}
    </FadingLabel>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.PAGE_BACKGROUND },
  band: { gap: Theme.SPACE_SMALL, padding: Theme.SPACE_XLARGE, backgroundColor: Theme.LIGHT_GREY_COLOR },
  fields: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE },
});
