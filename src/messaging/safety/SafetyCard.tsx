import { Fragment } from 'react';
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { serverAddress } from '@/services/network/SafeLink';
import { Pictures, Theme } from '@/theme';
import { ArticleLink, BulletList, Text } from '@/widgets';
import { NoticeBox } from './NoticeBox';

type Rule = { text: string; link?: { label: string; address: string } };

const CHAT_RULES = [
  { text: 'Never share your phone number or email.' },
  { text: 'Never take direct payments from the Students.' },
];
const NEVER_ASKED =
  'Brivolo representatives will never ask you to share your personal identification documents, password or any OTP.';

const RULES = {
  chat: [
    ...CHAT_RULES,
    { text: NEVER_ASKED, link: { label: 'Learn More', address: serverAddress('/safety') } },
  ],
  group: [...CHAT_RULES, { text: NEVER_ASKED }],
  call: [
    {
      text: "Never share your phone number or email with the Student. It's also against the",
      link: { label: 'Terms of Use.', address: ApiEndpoints.TERMS_LINK },
    },
    { text: 'Never take direct payments from the Students.' },
  ],
  enquiry: [
    { text: 'Never share your phone number or email.' },
    { text: 'Never take direct payments from Students.' },
  ],
  brief: [{ text: 'Never share your phone number or email and never take direct payments from Students' }],
} satisfies Record<string, Rule[]>;

type SafetyCardProps = { variant: keyof typeof RULES; style?: StyleProp<ViewStyle> };

export function SafetyCard({ variant, style }: SafetyCardProps) {
  const lines = RULES[variant].map(({ text, link }: Rule) => (
    <Fragment key={text}>
      {link ? `${text} ` : text}
      {link ? <ArticleLink url={link.address}>{link.label}</ArticleLink> : null}
    </Fragment>
  ));
  return (
    <NoticeBox
      title="For your Safety & Privacy"
      picture={<Image source={Pictures.user_safety} style={styles.picture} resizeMode="contain" />}
      style={[styles.box, style]}
    >
      {variant === 'brief' ? (
        <Text variant="note">{lines}</Text>
      ) : (
        <BulletList lines={lines} variant="note" bold={variant === 'call'} />
      )}
    </NoticeBox>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: Theme.PALE_YELLOW_COLOR },
  picture: { width: 32, height: 32 },
});
