import { ButtonFullWidth, FormFooter, Text } from '@/widgets';

type Props = { error: string; isSaving: boolean; onSave: () => void };

export function SaveFooter({ error, isSaving, onSave }: Props) {
  return (
    <FormFooter>
      {error ? (
        <Text role="alert" variant="note" tone="error">
          {error}
        </Text>
      ) : null}
      <ButtonFullWidth isSubmitting={isSaving} onPress={onSave}>
        Save Changes
      </ButtonFullWidth>
    </FormFooter>
  );
}
