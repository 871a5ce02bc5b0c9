import { FlatList, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { LoadFrame, Text, TextBolder } from '@/widgets';
import { loadRecordingChat } from './api';

export function RecordingsChat({ params: { id = '' } }: ScreenProps<'RecordingsChat'>) {
  useHeader({ title: 'Chat History' });
  const { data, status, message, reload } = useLoaded(() => loadRecordingChat(id));
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <FlatList
        data={data}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <View>
            <TextBolder variant="body">{`${item.messageBy ?? ''}:`}</TextBolder>
            <Text variant="body" tone="muted">
              {item.message}
            </Text>
          </View>
        )}
      />
    </LoadFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: Theme.SPACE_XLARGE, gap: Theme.SPACE_LARGE } });
