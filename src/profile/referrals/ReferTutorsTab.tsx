import { StyleSheet, View } from 'react-native';
import { openShareSheet } from '@/platform/outside/otherApps';
import { tellFailure } from '@/services/network/RequestError';
import { Icon, Theme } from '@/theme';
import { ButtonWithImage, Divider, LinkText, Text, TextBolder } from '@/widgets';
import { copy, ReferralSteps, referralStyles, type TabProps, Terms } from './referralParts';
import { TUTOR_TERMS, tutorInvitation } from './referralTexts';

export function ReferTutorsTab({ referralData: { tutorReferralLink = '' } }: TabProps) {
  const invitation = tutorInvitation(tutorReferralLink);
  return (
    <>
      <View style={referralStyles.block}>
        <TextBolder role="heading" variant="headline" style={referralStyles.centred}>
          Refer Tutors & Earn
        </TextBolder>
        <Text variant="body" tone="muted" style={referralStyles.centred}>
          For every tutor you refer, you receive 800 Brivolo Coins when the Tutor you referred becomes a Tutor
          Partner."
        </Text>
      </View>
      <ReferralSteps
        youGet={'Earns 800 \n Brivolo Coins'}
        friend="Friend"
        friendGets={'Earns 400 \n Brivolo Coins'}
      />
      <View style={referralStyles.card}>
        <TextBolder variant="subtitle" style={referralStyles.centred}>
          Your unique referral link
        </TextBolder>
        <Text selectable variant="body" style={referralStyles.centred}>
          {tutorReferralLink}
        </Text>
        <View style={styles.copyLinks}>
          <LinkText onPress={() => copy(tutorReferralLink)}>Copy Link</LinkText>
          <LinkText onPress={() => copy(invitation)}>Copy Invite</LinkText>
        </View>
        <ButtonWithImage
          label="Share"
          image={<Icon name="share" color={Theme.WHITE_COLOR} />}
          onPress={() => void openShareSheet({ message: invitation, title: '' }).catch(tellFailure)}
        />
      </View>
      <Divider />
      <Terms lines={TUTOR_TERMS} />
    </>
  );
}

const styles = StyleSheet.create({ copyLinks: { flexDirection: 'row', justifyContent: 'space-evenly' } });
