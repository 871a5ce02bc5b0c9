import { useState } from 'react';
import { changeEmailAddress } from '@/services/account/api';
import type { UserDetail } from '@/services/account/types';
import { showSnackBarMessage } from '@/services/snackBar';
import { Icon, Palette } from '@/theme';
import { InputFieldWithErrorButton } from '../inputs/inputs';
import { inputValidations } from '../inputs/inputValidations';
import { type ContactFieldProps, useSavedContact } from './contactField';
import { EditContactModal } from './EditContactModal';

/** The e-mail field. Without `withEditOption` it is an entry field that reports through `onChangeText`. */
export function EditEmailAddress({
  emailAddress,
  countryCode,
  withEditOption,
  phoneRefName = 'email',
  addInputRefs,
  updateUser,
  ...field
}: ContactFieldProps & { emailAddress?: string | null }) {
  const [isEditing, setEditing] = useState(false);
  const [saved, setSaved] = useSavedContact<string>(emailAddress ?? '');
  const shown = saved ?? emailAddress ?? '';

  async function save(email: string, user: UserDetail) {
    await changeEmailAddress(user, email, countryCode);
    setSaved(email);
    setEditing(false);
    updateUser?.({ ...user, email });
    showSnackBarMessage('positive', 'Email Address is updated successfully');
  }

  return (
    <>
      <InputFieldWithErrorButton
        validation="email-address"
        keyboardType="email-address"
        autoCapitalize="none"
        fieldIcon={<Icon name="mail" size={20} color={Palette.paleIcon} />}
        value={shown}
        editable={!withEditOption}
        showButton={withEditOption}
        buttonText="Edit"
        onButtonpress={() => setEditing(true)}
        refName={(handle) => addInputRefs?.(handle, phoneRefName)}
        {...field}
      />
      <EditContactModal
        kind="email"
        visible={isEditing}
        value={shown}
        isWellFormed={(email) => inputValidations.email.test(email)}
        onSave={save}
        onClose={() => setEditing(false)}
      />
    </>
  );
}
