import { Image, StyleSheet, View } from 'react-native';
import { callNumber } from '@/services/contactApps';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Pictures, Theme } from '@/theme';
import { Button, LinkText, Spinner, Text, TextBolder } from '@/widgets';
import { type EnquiryId, loadMaskedNumber } from '../api';

type Props = { enquiryId: EnquiryId; seekerName?: string };

/** Fetches a masked number and offers to dial it. It stands inside its host's modal, which closes it. */
export function ExotelCallDialog({ enquiryId, seekerName = 'the student' }: Props) {
  const { status, data: masked, reload } = useLoaded(() => loadMaskedNumber(enquiryId));
  return (
    <View style={styles.card}>
      <TextBolder role="heading" variant="subtitle" style={styles.title}>
        Call {seekerName} on the following number
      </TextBolder>
      <Image source={Pictures.incoming_call} resizeMode="contain" style={styles.picture} />
      {status === 'loading' ? <Spinner style={styles.waiting} /> : null}
      {status === 'failed' ? (
        <>
          <Text role="alert" style={styles.failure}>
            Error displaying number. Please try again later
          </Text>
          <LinkText onPress={reload}>Try again</LinkText>
        </>
      ) : null}
      {masked ? (
        <>
          <TextBolder selectable maxFontSizeMultiplier={1.5} variant="figure" style={styles.number}>
            {masked.virtualNumber}
          </TextBolder>
          <Button onPress={() => callNumber(masked.virtualNumber)} containerStyle={styles.call}>
            Call this number
          </Button>
          <Text variant="caption" tone="muted" style={styles.note}>
            {`* You can call this student  only from your registered mobile number ${masked.number ?? ''}`}
          </Text>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  title: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  picture: { width: 50, height: 50 },
  waiting: { flex: 0, minHeight: 120 },
  failure: { color: Theme.ERROR_TEXT_COLOR, textAlign: 'center' },
  number: { marginBottom: Theme.SPACE_SMALL },
  call: { alignSelf: 'stretch' },
  note: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center', lineHeight: 22 },
});
