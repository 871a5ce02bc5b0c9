import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import { Button, FormFooter, FormPage, layout, Text, TextBolder, Touchable } from '@/widgets';

export function StudentAddedScreen({ params: { inviteLink = '' } }: ScreenProps<'StudentAddedScreen'>) {
  const close = useCloseScreen();
  const [isCopied, setCopied] = useState(false);
  const [copy] = useSubmitOnce(async () => {
    await copyToClipboard(inviteLink);
    setCopied(true);
  });
  const color = isCopied ? Theme.POSITIVE_COLOR : Theme.SECONDARY_COLOR;

  return (
    <FormPage contentContainerStyle={styles.page}>
      <View style={styles.centre}>
        <Icon name="check-circle-filled" size={84} color={Theme.POSITIVE_COLOR} />
        <TextBolder role="heading" variant="headline" style={[layout.centred, styles.success]}>
          Student Invited Successfully!
        </TextBolder>
        <Text variant="body" tone="muted" style={layout.centred}>
          An Email and SMS have been sent to the student to join the Course.
        </Text>
      </View>
      {inviteLink ? (
        <View style={[styles.centre, styles.band]}>
          <TextBolder variant="subtitle">Share the Invite Link</TextBolder>
          <Text variant="note" tone="muted" style={layout.centred}>
            You can also copy the invite link below to share it with the student directly.
          </Text>
          <View style={[layout.row, styles.link]}>
            <Text selectable variant="note" style={layout.fill}>
              {inviteLink}
            </Text>
            <Touchable onPress={copy} style={[layout.row, styles.copy]}>
              <Icon name={isCopied ? 'check' : 'copy'} size={18} color={color} />
              <TextBolder variant="body" style={{ color }}>
                {isCopied ? 'Copied' : 'Copy'}
              </TextBolder>
            </Touchable>
          </View>
        </View>
      ) : null}
      <FormFooter>
        <Button onPress={close}>Continue</Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: Theme.SPACE_XXLARGE },
  centre: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  success: { color: Theme.POSITIVE_COLOR },
  band: { padding: Theme.SPACE_XLARGE, borderRadius: 12, backgroundColor: Theme.LIGHT_GREY_COLOR },
  link: {
    alignSelf: 'stretch',
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderRadius: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
  copy: { minHeight: 44, gap: Theme.SPACE_SMALL },
});
