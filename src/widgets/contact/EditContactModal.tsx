import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UserDetail } from '@/services/account/types';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { AppIcon, Theme } from '@/theme';
import { ButtonFullWidth } from '../buttons/buttons';
import { IconButton } from '../buttons/IconButton';
import { ErrorLine } from '../inputs/ErrorLine';
import { InputWithErrorBlock } from '../inputs/inputs';
import { AppModal } from '../modals/AppModal';
import { TextBold } from '../text/Text';

const KINDS = {
  phone: {
    title: 'Edit Phone number',
    placeholder: 'Enter your Mobile Number',
    invalidText: 'Please enter a valid Mobile Number',
    keyboardType: 'default',
  },
  email: {
    title: 'Edit Email Address',
    placeholder: 'Enter your Email Address',
    invalidText: 'Please enter your Email Address',
    keyboardType: 'email-address',
  },
} as const;

type EditContactModalProps = {
  kind: keyof typeof KINDS;
  visible: boolean;
  /** What the field holds each time the modal opens. */
  value: string;
  beforeField?: ReactNode;
  isWellFormed: (value: string) => boolean;
  /** Sends a well-formed value, and closes the modal when the server has taken it. */
  onSave: (value: string, user: UserDetail) => Promise<void>;
  onClose: () => void;
};

/** The page on which a phone number or an e-mail address is changed. Closing it drops text and error. */
export function EditContactModal({ visible, onSave, ...form }: EditContactModalProps) {
  const [save, isSaving] = useSubmitOnce(async (value: string) => {
    const user = await StorageUtils.fetchUserDetail();
    if (!user) throw new Error('No user is stored');
    await onSave(value, user);
  });
  return (
    <AppModal placement="full" visible={visible} label={KINDS[form.kind].title} onClose={form.onClose}>
      <ContactForm {...form} save={save} isSaving={isSaving} />
    </AppModal>
  );
}

type ContactFormProps = Omit<EditContactModalProps, 'visible' | 'onSave'> & {
  save: (value: string) => void;
  isSaving: boolean;
};

function ContactForm({ kind, value, beforeField, isWellFormed, onClose, save, isSaving }: ContactFormProps) {
  const { title, invalidText, ...field } = KINDS[kind];
  const [typed, setTyped] = useState(value);
  const [isValid, setValid] = useState(true);

  function submit() {
    const passes = isWellFormed(typed);
    setValid(passes);
    if (passes) save(typed);
  }

  return (
    <>
      <View style={styles.header}>
        <IconButton
          label="Back"
          icon={<AppIcon name="back" size={25} color={Theme.MEDIUM_TXT_COLOR} />}
          onPress={onClose}
        />
        <TextBold role="heading" style={styles.title}>
          {title}
        </TextBold>
      </View>
      <View style={styles.form}>
        <View style={styles.row}>
          {beforeField}
          <InputWithErrorBlock
            {...field}
            autoCapitalize="none"
            value={typed}
            isValid={isValid}
            onChangeText={setTyped}
            onSubmitEditing={submit}
            style={styles.field}
          />
        </View>
        {isValid ? null : <ErrorLine message={invalidText} />}
        <ButtonFullWidth isSubmitting={isSaving} onPress={submit} containerStyle={styles[kind]}>
          Save
        </ButtonFullWidth>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 6, paddingRight: 50 },
  title: { flex: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_XXLARGE, textAlign: 'center' },
  form: { padding: Theme.SPACE_XLARGE },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  field: { flexGrow: 1, flexBasis: 150 },
  phone: { marginTop: 40 },
  email: { marginTop: 20 },
});
