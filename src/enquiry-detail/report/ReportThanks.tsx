import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Icon, Theme } from '@/theme';
import { ArticleLink, Button, FormFooter, layout, Text, TextBigBolder, TextBolder } from '@/widgets';
import { QuestionPage } from '../pages/QuestionPage';

export function ReportThanks() {
  return (
    <QuestionPage>
      <View style={styles.thanks}>
        <Icon name="check-circle-filled" size={60} color={Theme.PRIMARY_COLOR} />
        <TextBigBolder role="heading">Thank You!</TextBigBolder>
        <Text style={styles.lead}>
          Your feedback helps us improve our systems to get you better quality enquiries
        </Text>
      </View>
      <TextBolder>
        Note that the Top Tutors convert 1 in 20 enquiries to a paying student. So, make sure:
      </TextBolder>
      <Advice number="1.">
        Keep improving your Brivolo profile as that is what Students see before making a decision{' '}
        <ArticleLink url={settings.COMPLETE_PROFILE_ARTICLE}>Learn more.</ArticleLink>
      </Advice>
      <Advice number="2.">
        Respond to a lot more enquiries. You will get better at picking the right enquiries to respond as you
        gain experience in using Brivolo.
      </Advice>
      <FormFooter>
        <Button onPress={() => navigate('DashboardNavigationDrawer')}>Ok, got it</Button>
      </FormFooter>
    </QuestionPage>
  );
}

function Advice({ number, children }: { number: string; children: ReactNode }) {
  return (
    <View style={styles.advice}>
      <TextBolder>{number}</TextBolder>
      <Text style={layout.fill}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  thanks: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  lead: { color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
  advice: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
});
