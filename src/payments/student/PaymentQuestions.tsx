import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { ArticleLink, BulletList, LinkText, SectionCard, TextBolder } from '@/widgets';

const ANSWERS: Record<string, ReactNode> = {
  'When will I receive my payment?':
    'You are paid weekly, once the payment is processed. Payments are processed every Tuesday and take at least 3 working days to reach your account.',
  'I completed a class today. Will I be paid today?':
    'No. Payments are processed weekly. Once Brivolo has released a payment, it may take up to 3 business days to arrive.',
  'I got a settlement message, but nothing is credited yet. Why?':
    'The message is sent when Brivolo releases the payment. It can take up to 3 working days to show in your account.',
  'Which bank account is credited?': (
    <>
      {'The one that is linked to your Brivolo account. '}
      <ArticleLink url={settings.PAYOUT_ARTICLE}>How you get paid for your classes</ArticleLink>
    </>
  ),
  'I held classes last week. Why is my payment not settled?': (
    <>
      {'Please check that a bank account is linked. If it is, '}
      <LinkText inline onPress={() => navigate('ZendeskSupport', { showChatWindow: true })}>
        chat with us
      </LinkText>
      {' or write to '}
      <LinkText inline onPress={() => sendEmailViaEmailApp(settings.SUPPORT_EMAIL)}>
        {settings.SUPPORT_EMAIL}
      </LinkText>
      .
    </>
  ),
  'How is the student payment calculated?':
    'Weekly, from the classes that you completed in the previous week. It is calculated on Tuesdays, and counts the classes up to midnight on Monday.',
};

export function PaymentQuestions() {
  return (
    <SectionCard title="Frequently Asked Questions about Payments">
      <BulletList
        tone="muted"
        style={styles.list}
        lines={Object.entries(ANSWERS).map(([question, answer]) => (
          <>
            <TextBolder variant="body">{`${question}\n`}</TextBolder>
            {answer}
          </>
        ))}
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({ list: { gap: Theme.SPACE_LARGE, marginTop: Theme.SPACE_SMALL } });
