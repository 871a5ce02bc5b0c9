// biome-ignore-all lint/suspicious/noArrayIndexKey: a bubble keeps no state, and is known by its place alone
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { InputRow } from '@/messaging';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useLoaded } from '@/services/hooks/useLoaded';
import { logFailure } from '@/services/log';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { IconButton, layout, Spinner } from '@/widgets';
import { loadPhoneNumber } from '../menu/api';
import { AssistantBubble } from './AssistantBubble';
import { loadChatBotHistory, loadChatResponse } from './api';
import { type AssistantMessage, messagesOf, withAnswer } from './conversation';

export function GoogleChatbotSupport() {
  const { data: support } = useLoaded(loadPhoneNumber);
  const { data: chatHistory = [], status } = useLoaded(loadChatBotHistory);
  const [localMessages, setLocalMessages] = useState<AssistantMessage[]>([]);
  const [message, setMessage] = useState('');
  const scroller = useRef<ScrollView>(null);
  const scrollToEnd = () => scroller.current?.scrollToEnd({ animated: true });
  useHeader({ title: 'Contact Us' });

  async function handleSendMessage() {
    const text = message.trim();
    if (text === '') return;
    setMessage('');
    setLocalMessages((before) => [...before, { type: 'question', text }, { type: 'typing' }]);
    const answer = await loadChatResponse(text).catch((error) => void logFailure('Asking failed', error));
    setLocalMessages((before) => withAnswer(before, answer));
  }

  return (
    <AboveKeyboard style={layout.fill}>
      {status === 'loading' ? (
        <Spinner size={30} />
      ) : (
        <ScrollView
          ref={scroller}
          role="log"
          style={layout.fill}
          contentContainerStyle={styles.messages}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={scrollToEnd}
          onLayout={scrollToEnd}
        >
          {[...messagesOf(chatHistory), ...localMessages].map((shown, place) => (
            <AssistantBubble key={place} message={shown} phoneNumber={support?.customercarePhoneNumber} />
          ))}
        </ScrollView>
      )}
      <InputRow draft={message} changeDraft={setMessage} placeholder="Type a message...">
        <IconButton icon="send-filled" label="Send" onPress={handleSendMessage} />
      </InputRow>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ messages: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_LARGE } });
