import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { BackButton, EmptyState, Text, TextBolder, TopBar, Touchable } from '@/widgets';

type ChatBarProps = {
  title: string;
  subject: string;
  onBack: () => void;
  onTitlePress: () => void;
  /** The controls at the right. */
  children?: ReactNode;
};

/** Beyond it the bar has no room left for the name. */
export const LARGEST_FONT_SCALE = 1.3;

export function ChatBar({ title, subject, onBack, onTitlePress, children }: ChatBarProps) {
  const oneLine = { numberOfLines: 1, maxFontSizeMultiplier: LARGEST_FONT_SCALE };
  return (
    <View style={styles.bar}>
      <BackButton color={Theme.SECONDARY_COLOR} onPress={onBack} />
      <Touchable role="link" style={styles.title} onPress={onTitlePress}>
        <TextBolder {...oneLine} role="heading" variant="subtitle">
          {title}
        </TextBolder>
        {subject ? (
          <Text {...oneLine} variant="caption" tone="muted" style={styles.subject}>
            {subject}
          </Text>
        ) : null}
      </Touchable>
      {children}
    </View>
  );
}

/** For a chat that was opened without anybody to talk to. */
export function NoConversation({ onBack }: { onBack?: () => void }) {
  return (
    <>
      {onBack ? <TopBar onBack={onBack} /> : null}
      <EmptyState icon="comment" text="This conversation could not be opened." />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.SPACE_SMALL,
    boxShadow: Shadows.card,
    backgroundColor: Theme.WHITE_COLOR,
  },
  title: { flex: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: 4 },
  subject: { lineHeight: 17 },
});
