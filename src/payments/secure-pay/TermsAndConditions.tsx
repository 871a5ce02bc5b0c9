import { ScrollView, StyleSheet, View } from 'react-native';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { BulletList, layout, Text, TextBolder, TopBar } from '@/widgets';
import { TERMS } from './terms';

export function TermsAndConditions() {
  const close = useCloseScreen();
  return (
    <>
      <TopBar title="Terms and Conditions" onClose={close} />
      <ScrollView contentContainerStyle={styles.page}>
        {TERMS.map(({ heading, paragraphs = [], bullets, clauses, titled = {} }, place) => (
          <View key={heading} style={styles.section}>
            <TextBolder role="heading" variant="lead" style={layout.evenFigures}>
              {`${place + 1}. ${heading}`}
            </TextBolder>
            {paragraphs.map((paragraph) => (
              <Text key={paragraph} variant="body" tone="muted">
                {paragraph}
              </Text>
            ))}
            {bullets ? <BulletList tone="muted" lines={bullets} /> : null}
            {clauses ? <BulletList tone="muted" mark="number" lines={clauses} /> : null}
            {Object.entries(titled).map(([title, paragraph]) => (
              <Text key={title} variant="body" tone="muted">
                <TextBolder variant="body">{`${title}\n`}</TextBolder>
                {paragraph}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_XXLARGE, padding: Theme.SPACE_XLARGE },
  section: { gap: Theme.SPACE_MEDIUM },
});
