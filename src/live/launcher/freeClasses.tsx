import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { Button, FormFooter, IconButton, LinkText, layout, NoticeModal, Text, TextBolder } from '@/widgets';
import type { LiveClassDetails } from './api';

/** The block sets in here, whatever limit the server names. */
const FREE_CLASSES = 10;

export const isOverFreeLimit = (details: LiveClassDetails) =>
  Boolean(details.testMemberForFreeLiveClass) &&
  (details.totalFreeRegularClassesTaughtinThisMonth ?? 0) >= FREE_CLASSES;

const upgrade = () => navigate('UpgradePlanPage', { fromZoomLandingPage: true, planType: 'UPGRADE' });

export function FreeClassLine(details: LiveClassDetails) {
  const { maxRegularClassesPerMonth: limit = 0, totalFreeRegularClassesTaughtinThisMonth: taught = 0 } =
    details;
  const [explains, setExplains] = useState(false);
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        <Text variant="body" style={layout.fill}>
          {'Classes remaining this month: '}
          <TextBolder variant="body">{`${Math.max(0, limit - taught)}/${limit}`}</TextBolder>
        </Text>
        <IconButton icon="info" label="About the monthly limit" size={18} onPress={() => setExplains(true)} />
      </View>
      <Text variant="note" tone="muted" style={styles.advice}>
        <LinkText inline onPress={upgrade}>
          Upgrade Now
        </LinkText>
        {isOverFreeLimit(details)
          ? ' to continue conducting classes.'
          : ' to continue after the limit is over.'}
      </Text>
      <NoticeModal
        visible={explains}
        onClose={() => setExplains(false)}
        title={`You can conduct ${limit} classes per month`}
        text="without a Premium Membership. After that, an upgrade is required to continue teaching."
        buttonText="Upgrade Now"
        onButtonPress={() => {
          setExplains(false);
          upgrade();
        }}
      />
    </View>
  );
}

export function UpgradeSection() {
  return (
    <FormFooter>
      <Button onPress={upgrade}>Upgrade Now</Button>
      <Text variant="note" tone="error" style={layout.centred}>
        {`An Upgrade is required to continue teaching as the limit of ${FREE_CLASSES} classes per month is over.`}
      </Text>
    </FormFooter>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingLeft: Theme.SPACE_LARGE,
    paddingBottom: Theme.SPACE_LARGE,
    borderRadius: 8,
    backgroundColor: Theme.PALE_YELLOW_COLOR,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  advice: { paddingRight: Theme.SPACE_LARGE },
});
