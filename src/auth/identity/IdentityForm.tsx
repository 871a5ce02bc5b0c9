import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickedFile } from '@/platform/files/pickers';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { failureText, Refusal } from '@/services/network/RequestError';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { Theme } from '@/theme';
import {
  CheckBox,
  ErrorLine,
  type FieldHandle,
  FormFooter,
  InfoPopover,
  InputFieldWithErrorNew,
  Labelled,
  LinkText,
  layout,
  Text,
  useScrollIntoView,
} from '@/widgets';
import { ConsentButton } from '../onboarding/ConsentButton';
import { pickOne } from '../onboarding/pickOne';
import { uploadIdentityDocument } from './api';
import { type DocumentKind, numberOf } from './documentKinds';
import { KindField } from './KindField';

type Props = {
  kinds: DocumentKind[];
  /** While the list of kinds is open, nothing is shown under it. */
  hidesUnderList?: boolean;
  /** Stands where the file's name will. */
  filePrompt: (kind: DocumentKind | undefined) => ReactNode;
  buttonLabel: string;
  /** The button stays busy until this has settled. */
  onUploaded: (nextStep: string | undefined) => unknown;
  /** Stands under the button. */
  children?: ReactNode;
};

const NUMBER_EXPLAINED =
  'ID number is the unique Identification number on the document. It will be Driving License Number on Driving License, PAN Number on PAN Card, Aadhaar Number on Aadhaar Card.';
const CONSENT =
  'I allow Brivolo to store my Aadhaar/PAN/Driving License details and verify the same from its vendors. These details will be kept private with Brivolo, except when required by law.';

/** Kind, number, file and consent of an identity document, and its upload. It stands in a `FormPage`. */
export function IdentityForm({
  kinds,
  hidesUnderList,
  filePrompt,
  buttonLabel,
  onUploaded,
  children,
}: Props) {
  const [kind, setKind] = useState<DocumentKind>();
  const [isListOpen, setListOpen] = useState(false);
  const [idNumber, setIdNumber] = useState('');
  const [file, setFile] = useState<PickedFile>();
  const [isFileMissed, setFileMissed] = useState(false);
  const [agreeTerms, setAgreeTerms] = useState(false);
  const [errMsg, setErrMsg] = useState('');
  const form = useRef<View>(null);
  const kindField = useRef<FieldHandle>(null);
  const numberField = useRef<FieldHandle>(null);
  const scrollIntoView = useScrollIntoView();

  const [selectFile] = useSubmitOnce(async () => {
    const picked = await pickOne({ from: 'documents', kind: 'any' });
    if (picked) setFile(picked);
  });

  const [uploadFile, isSendingFile] = useSubmitOnce(
    async () => {
      kindField.current?.setError(kind ? '' : 'Please select an identity type', kind !== undefined);
      if (!kind) return scrollIntoView(form.current);
      const number = numberOf(kind, idNumber);
      numberField.current?.setError(number ? '' : 'Please enter a valid ID number', number !== undefined);
      if (!number) return numberField.current?.focus();
      if (!file) return setFileMissed(true);

      setErrMsg('');
      const { nextStep } = await uploadIdentityDocument(kind.idType, number, file);
      await onUploaded(nextStep);
    },
    (error) => {
      logFailure('Uploading the identity document failed', error);
      setErrMsg(error instanceof Refusal ? failureText(error) : SOMETHING_WENT_WRONG);
    },
  );

  return (
    <View ref={form} style={[styles.form, isSendingFile && styles.frozen]}>
      <KindField
        ref={kindField}
        kinds={kinds}
        kind={kind}
        onChoose={setKind}
        isOpen={isListOpen}
        setOpen={setListOpen}
      />
      <View style={[styles.form, hidesUnderList && isListOpen && styles.hidden]}>
        <View>
          <Labelled label="Enter ID Number" isRequired>
            <InputFieldWithErrorNew
              ref={numberField}
              aria-label="ID Number"
              isValid
              readOnly={isSendingFile}
              value={idNumber}
              onChangeText={setIdNumber}
              autoCapitalize="characters"
              autoComplete="off"
            />
          </Labelled>
          <InfoPopover label="What's an ID number?" text={NUMBER_EXPLAINED} size={16} style={layout.atStart}>
            <Text variant="note" tone="muted">
              What's an ID number?
            </Text>
          </InfoPopover>
          <View style={styles.fileRow}>
            <Text
              variant="body"
              numberOfLines={file ? 1 : 2}
              tone={file ? undefined : isFileMissed ? 'error' : 'faint'}
              style={layout.fill}
            >
              {file?.name ?? filePrompt(kind)}
            </Text>
            <LinkText onPress={selectFile}>Browse</LinkText>
          </View>
          {errMsg ? <ErrorLine message={errMsg} /> : null}
        </View>
        <CheckBox checked={agreeTerms} onPress={setAgreeTerms} containerStyle={styles.consent}>
          <Text variant="note" tone="muted" style={layout.fill}>
            {CONSENT}
          </Text>
        </CheckBox>
      </View>
      {hidesUnderList && isListOpen ? null : (
        <FormFooter>
          <ConsentButton
            label={buttonLabel}
            isActive={agreeTerms}
            isSubmitting={isSendingFile}
            onPress={uploadFile}
          />
          {children}
        </FormFooter>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Theme.SPACE_XLARGE },
  // What is shown must stay what was sent.
  frozen: { pointerEvents: 'none' },
  hidden: { display: 'none' },
  fileRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.INPUT_PADDING,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: Theme.BORDER_RADIUS,
  },
  consent: { alignItems: 'flex-start' },
});
