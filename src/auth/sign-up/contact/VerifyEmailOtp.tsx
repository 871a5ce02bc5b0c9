import { StyleSheet, View } from 'react-native';
import { settings } from '@/services/settings';
import { Icon, Pictures, Theme } from '@/theme';
import { EditEmailAddress, layout, Text, TextBolder } from '@/widgets';
import { ContactCheckScreen } from './ContactCheckScreen';
import { useContactCheck } from './useContactCheck';

export function VerifyEmailOtp() {
  const check = useContactCheck('email');
  return (
    <ContactCheckScreen
      check={check}
      title="Verify Your Email Address to Continue"
      picture={Pictures.verify_email}
      label="Email Address"
      contactField={
        <EditEmailAddress
          aria-label="Email Address"
          placeholder="Enter your Email Address"
          emailAddress={check.user?.email}
          countryCode={check.user?.countryId}
          isValid
          withEditOption
          updateUser={check.updateUser}
        />
      }
      codePlaceholder="Enter OTP sent to above email"
    >
      <View style={styles.hint}>
        <Icon name="mail" size={24} color={Theme.LIGHT_TXT_COLOR} />
        <Text variant="note" tone="muted" style={layout.centred}>
          Check the mail for spam if it is not delivered.
        </Text>
        <Text variant="note" tone="muted" style={layout.centred}>
          {'Add '}
          <TextBolder variant="note">{`"${settings.OTP_SENDER_EMAIL}"`}</TextBolder>
          {' in the address book to ensure delivery'}
        </Text>
      </View>
    </ContactCheckScreen>
  );
}

const styles = StyleSheet.create({ hint: { alignItems: 'center', gap: Theme.SPACE_SMALL } });
