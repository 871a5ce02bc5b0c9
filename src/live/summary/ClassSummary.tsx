import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { accountText } from '@/services/dates/accountClock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import {
  Button,
  EmptyState,
  ErrorLine,
  FormFooter,
  FormPage,
  LoadFrame,
  MultiLineInput,
  Text,
  TextBolder,
  TopBar,
} from '@/widgets';
import { loadSummary, type Summary, saveAndShareClassSummary, updateClassSummary } from './api';

export function ClassSummary({ params: { sessionId = '' } }: ScreenProps<'ClassSummary'>) {
  const close = useCloseScreen();
  const { data, status, message, reload } = useLoaded(() => loadSummary(sessionId));
  return (
    <>
      <TopBar title="Class Summary" onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        {data ? (
          <SummaryForm sessionId={sessionId} loaded={data} onUpdated={close} />
        ) : (
          <EmptyState icon="document" text="This class has no summary." />
        )}
      </LoadFrame>
    </>
  );
}

type FormProps = { sessionId: Id; loaded: Summary; onUpdated: () => void };

function SummaryForm({ sessionId, loaded, onUpdated }: FormProps) {
  const [summary, setSummary] = useState(loaded.summary ?? '');
  const [isShared, setShared] = useState(Boolean(loaded.summarySharedWithStudent));
  const [error, setError] = useState('');
  const forgetTyping = useForgetTyping();

  const [submit, isSubmitting] = useSubmitOnce(async () => {
    await (isShared ? updateClassSummary : saveAndShareClassSummary)(sessionId, summary);
    setError('');
    forgetTyping();
    if (isShared) onUpdated();
    setShared(true);
  }, useTellRefusalBy(setError));

  return (
    <FormPage>
      <View>
        <TextBolder variant="lead">{accountText(loaded.session?.startTime, 'dddd, DD MMM YYYY')}</TextBolder>
        <Text variant="body">{loaded.displayData?.time}</Text>
        <Text variant="body" tone="muted">
          {studentLine(loaded.displayData?.attendees ?? [])}
        </Text>
      </View>
      <MultiLineInput
        aria-label="Summary"
        value={summary}
        readOnly={isSubmitting}
        onChangeText={setSummary}
        textInputStyle={styles.field}
      />
      <FormFooter>
        {error ? <ErrorLine message={error} /> : null}
        <View style={styles.standing}>
          {isShared ? <Icon name="check-circle-filled" size={18} color={Theme.POSITIVE_COLOR} /> : null}
          <Text variant="note" tone="muted" style={styles.words}>
            {isShared
              ? 'This Summary has been shared'
              : 'It is a good practice to share summary of each class with learner or parent in case of a child.'}
          </Text>
        </View>
        <Button onPress={submit} isSubmitting={isSubmitting}>
          {isShared ? 'Update' : 'Share'}
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const studentLine = (names: string[]) =>
  names.slice(0, 2).join(', ') + (names.length > 2 ? ` +${names.length - 2}` : '');

const styles = StyleSheet.create({
  field: { minHeight: 220 },
  standing: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Theme.SPACE_SMALL },
  words: { flexShrink: 1, textAlign: 'center' },
});
