import type { ReactNode } from 'react';
import { View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { LinkText, NumberedPoint, Text, TextBolder } from '@/widgets';
import { copy, referralStyles } from './referralParts';
import { studentInvitation } from './referralTexts';

export function WaysToRefer({ referralLink }: { referralLink: string }) {
  return (
    <View style={referralStyles.card}>
      <TextBolder role="heading" variant="subtitle">
        The 3 ways to Refer Students
      </TextBolder>
      <Way number={1} title="Share your unique referral link" text={referralLink}>
        <LinkText onPress={() => copy(referralLink)}>Copy Link</LinkText>
        <Text variant="body" tone="muted">
          or
        </Text>
        <LinkText onPress={() => copy(studentInvitation(referralLink))}>Copy Invitation</LinkText>
      </Way>
      <Way
        number={2}
        title="Add your Students to Teach"
        text="Brivolo offers free Online Tools to teach Students you find outside Brivolo. You earn referral amount when any of these Students pay for any other classes via Brivolo."
      >
        <LinkText onPress={() => navigate('StudentNav')}>Add a Student to Teach</LinkText>
      </Way>
      <Way
        number={3}
        title="Invite your past Students to write a Review"
        text="Reviews from your past students not only strengthen your Brivolo profile, you also earn referral amount when any of these Students pay for classes via Brivolo."
      >
        <LinkText onPress={() => void openUrl('/invitation/newInvitation')}>
          Invite Students to write a Review
        </LinkText>
      </Way>
    </View>
  );
}

type WayProps = { number: number; title: string; text: string; children: ReactNode };

function Way({ number, title, text, children }: WayProps) {
  return (
    <NumberedPoint number={number} headline={title}>
      <Text variant="note" tone="muted">
        {text}
      </Text>
      <View style={referralStyles.links}>{children}</View>
    </NumberedPoint>
  );
}
