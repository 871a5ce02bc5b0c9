import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { settings } from '@/services/settings';
import { Icon, type IconName, Theme } from '@/theme';
import {
  BulletList,
  Button,
  FormFooter,
  FormPage,
  LabelledInput,
  LinkText,
  Text,
  TextBolder,
} from '@/widgets';
import { useSaveThen } from '../shared/useSaveThen';
import { sendVerificationEmail } from './api';

export function EmailVerification({ params }: ScreenProps<'EmailVerification'>) {
  useHeader({ title: 'Email Verification' });
  const storedAddress = useAccount().user?.email ?? '';
  const [address, setAddress] = useState(storedAddress);
  const [sentTo, setSentTo] = useState<string>();
  const [send, isSending] = useSaveThen(
    (to: string) => sendVerificationEmail(to === storedAddress ? undefined : to),
    setSentTo,
  );

  if (params.isVerified) {
    return (
      <FormPage>
        <Verdict icon="check" color={Theme.POSITIVE_COLOR} title="Email verified" text={storedAddress} />
      </FormPage>
    );
  }
  if (sentTo !== undefined)
    return <Sent address={sentTo} isSending={isSending} onResend={() => send(sentTo)} />;
  return (
    <FormPage>
      <Verdict icon="mail" color={Theme.ORANGE_COLOR} title="Email not verified" />
      <Text variant="body">
        It is important to verify your email so that we can deliver important messages to you.
      </Text>
      <Text variant="body">
        Confirm your email address below and click on "Send Verification Email" button. We will send you an
        email with a verification link to the given email address.
      </Text>
      <LabelledInput
        label="Email Address"
        isRequired
        keyboardType="email-address"
        autoCapitalize="none"
        value={address}
        onChangeText={setAddress}
      />
      <FormFooter>
        <Button isSubmitting={isSending} onPress={() => send(address)}>
          Send Verification Email
        </Button>
      </FormFooter>
    </FormPage>
  );
}

function Sent({
  address,
  isSending,
  onResend,
}: {
  address: string;
  isSending: boolean;
  onResend: () => void;
}) {
  const hints = [
    'Check your spam or junk folder. If you find the email there, please open it and mark it as not spam. Also click on the link in the email to verify the email address',
    <>
      {`If you can not find the email in your inbox, please do the following: add ${settings.OTP_SENDER_EMAIL} to your contact list. Once you have added this address, please generate another verification email. `}
      <LinkText inline disabled={isSending} onPress={onResend} style={isSending && styles.sending}>
        Generate verification email again ›
      </LinkText>
    </>,
  ];
  return (
    <FormPage>
      <Verdict icon="check" color={Theme.POSITIVE_COLOR} title="Verfication Email Sent" />
      <Text variant="body">
        {`We have sent you a verification email to your\nregistered id ${address}. Please check your inbox and click on the link we sent.`}
      </Text>
      <TextBolder variant="body">
        If you do not receive email in 5 minutes, please do the following:
      </TextBolder>
      <BulletList mark="number" tone="muted" lines={hints} />
      <FormFooter>
        <Button onPress={() => navigate('TutorPartnershipEligibility')}>Done</Button>
      </FormFooter>
    </FormPage>
  );
}

type VerdictProps = { icon: IconName; color: string; title: string; text?: string };

function Verdict({ icon, color, title, text = 'Please verify your email to continue.' }: VerdictProps) {
  return (
    <View style={styles.verdict}>
      <View style={[styles.disc, { backgroundColor: color }]}>
        <Icon name={icon} size={26} color={Theme.WHITE_COLOR} />
      </View>
      <View style={styles.fill}>
        <TextBolder role="heading" variant="title">
          {title}
        </TextBolder>
        <Text variant="note" tone="muted">
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  verdict: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  disc: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  fill: { flex: 1 },
  sending: { color: Theme.LIGHT_TXT_COLOR },
});
