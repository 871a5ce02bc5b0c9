import { StyleSheet, View } from 'react-native';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { goToStep } from '@/services/navigation/steps';
import { tellFailure } from '@/services/network/RequestError';
import { showToast } from '@/services/showToast';
import { Icon, Italics, Palette, Theme } from '@/theme';
import { FormPage, LinkText, layout, Text, TextBolder, Touchable } from '@/widgets';
import { continueFreeTrial, loadFreeTrialLinks } from '../api';

export function FreeTrialInfo() {
  const { data: links } = useLoaded(loadFreeTrialLinks);
  const [fetchNextStep, isLeaving] = useSubmitOnce(async () =>
    goToStep((await continueFreeTrial()).nextStep, { replace: true }),
  );

  return (
    <FormPage>
      <View style={styles.block}>
        <Text role="heading" maxFontSizeMultiplier={1.1} style={styles.congratulations}>
          Congratulations
        </Text>
        <TextBolder variant="subtitle" style={[layout.centred, styles.trial]}>
          You've received a 1-month Free Trial!
        </TextBolder>
        <Text variant="note" tone="muted" style={layout.centred}>
          We have added 800 Brivolo Coins to your account. You need these coins to contact potential Students
          who are looking for classes you teach!
        </Text>
      </View>
      <View style={[styles.block, styles.box]}>
        <TextBolder role="heading" variant="subtitle" style={layout.centred}>
          Earn more coins by referring other tutors!
        </TextBolder>
        <Text variant="note" tone="muted" style={layout.centred}>
          For every tutor you refer, both you and the person you referred will receive 1-month Free Trial with
          800 Coins when the person you referred creates and completes their profile. Help grow our community
          and get rewarded!
        </Text>
        <TextBolder variant="body" style={layout.centred}>
          Your unique referral link
        </TextBolder>
        <CopyRow label="Copy the referral link" link={links?.referralLink} />
      </View>
      <View style={[styles.block, styles.inset]}>
        <TextBolder role="heading" variant="subtitle" style={layout.centred}>
          Invite your Students to Write a Review
        </TextBolder>
        <Text variant="note" tone="muted" style={layout.centred}>
          Invite your existing students to write reviews on your Brivolo profile. Positive feedback will help
          you build a strong profile and attract more Students!
        </Text>
        <CopyRow label="Copy the review link" link={links?.reviewLink} />
      </View>
      <LinkText variant="subtitle" disabled={isLeaving} onPress={fetchNextStep} style={layout.centred}>
        Continue
      </LinkText>
    </FormPage>
  );
}

function CopyRow({ label, link = '' }: { label: string; link?: string }) {
  const copyLink = () => void copyToClipboard(link).then(() => showToast('Copied'), tellFailure);
  return (
    <Touchable label={label} disabled={!link} onPress={copyLink} style={styles.row}>
      <Text variant="caption" tone="muted" style={layout.fill}>
        {link}
      </Text>
      <Icon name="copy" size={16} color={link ? Theme.SECONDARY_COLOR : Theme.LIGHT_TXT_COLOR} />
      <TextBolder variant="body" tone={link ? 'link' : 'faint'}>
        Copy
      </TextBolder>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { gap: Theme.SPACE_MEDIUM },
  congratulations: { ...Italics.bold, fontSize: 34, color: Palette.mint, textAlign: 'center' },
  trial: { color: Palette.freeTrial },
  box: { padding: Theme.SPACE_XLARGE, borderRadius: 12, backgroundColor: Palette.freeTrialBox },
  inset: { paddingHorizontal: Theme.SPACE_XLARGE },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
});
