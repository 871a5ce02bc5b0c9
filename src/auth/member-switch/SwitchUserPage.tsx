import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { accepted } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { ButtonFullWidth, FormPage, InputWithErrorBlock, inputValidations } from '@/widgets';
import { StepTitle } from '../onboarding/StepTitle';
import { enterAsMember } from './afterSwitch';
import { switchToUser } from './api';

export function SwitchUserPage({ params }: ScreenProps<'SwitchUserAdmin'>) {
  const [userMemberId, setUserMemberId] = useState('');
  const [isValid, setValid] = useState(true);
  const isInFront = useIsInFront();
  useHeader({ title: 'Switch User' });

  const [logInAsUser, isSubmitting] = useSubmitOnce(async () => {
    const passes = inputValidations.notEmpty.test(userMemberId);
    setValid(passes);
    Keyboard.dismiss();
    if (!passes) return;
    const reply = await switchToUser(userMemberId);
    if (!isInFront()) return;
    if (accepted(reply, 'success')) await enterAsMember(reply, params.isFromStudentAdmin);
    else showSnackBarMessage('negetive', 'unable to switch to this user account');
  });

  return (
    <FormPage contentContainerStyle={styles.page}>
      <StepTitle>FOR ADMIN USE ONLY</StepTitle>
      <InputWithErrorBlock
        label="Search by Member Id"
        placeholder="Enter member id"
        keyboardType="number-pad"
        autoCapitalize="none"
        value={userMemberId}
        onChangeText={setUserMemberId}
        isValid={isValid}
        errorMessage="Please enter member id"
      />
      <ButtonFullWidth isSubmitting={isSubmitting} onPress={logInAsUser}>
        SUBMIT
      </ButtonFullWidth>
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
