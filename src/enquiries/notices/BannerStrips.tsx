import { StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { LinkText, NoticeStrip } from '@/widgets';
import type { BannerName } from './bannerRules';

type Strip = {
  kind: 'info' | 'warning';
  words: [before: string, link: string, after?: string];
  open: () => void;
};

const openPlans = () => navigate('BuyMoreCoinsPage');
const openUpgrade = () => navigate('UpgradePlanPage');

const STRIPS: Record<BannerName, Strip> = {
  premium: {
    kind: 'info',
    words: ['Upgrade to Premium Membership for getting new student enquiries.', 'Upgrade Now!'],
    open: openPlans,
  },
  newerPremium: {
    kind: 'info',
    words: ['Premium Membership!', 'Activate now', 'for new student enquiries.'],
    open: openPlans,
  },
  planExpired: {
    kind: 'warning',
    words: ['Your Plan has expired.', 'Upgrade Now', 'to avoid losing ranking benefits!'],
    open: openUpgrade,
  },
  planExpiring: {
    kind: 'warning',
    words: ['Your plan is about to expire.', 'Renew now', 'to maintain your ranking!'],
    open: openUpgrade,
  },
  coinsLow: {
    kind: 'warning',
    words: ['You are about to run out of Coins.', 'Buy More Coins', 'to keep earning!'],
    open: () => navigate('BuyMoreCoinsPage', { isCoinsPage: true }),
  },
  demosOff: {
    kind: 'info',
    words: ['You are missing Demo requests from Students.', 'Turn on Demos'],
    open: () => navigate('DemoAvailability'),
  },
  certification: {
    kind: 'warning',
    words: ['Enhance your ranking.', 'Get Certified', ' today and outrank your competitors!'],
    open: () => void openUrl('/certifications'),
  },
  adCredits: {
    kind: 'warning',
    words: ['Don’t miss out on higher rankings and earnings.', 'Buy Ad Credits!'],
    open: () => void openUrl('/provider/adFundsToAddBalance'),
  },
};

/** Why fewer enquiries may come, each with a link to the cure. */
export function BannerStrips({ names, onClose }: { names: BannerName[]; onClose: () => void }) {
  return (
    <View style={styles.strips}>
      {names.map((name) => {
        const { kind, words, open } = STRIPS[name];
        const [before, link, after] = words;
        return (
          <NoticeStrip key={name} kind={kind} onClose={onClose}>
            {`${before} `}
            <LinkText inline onPress={open}>
              {link}
            </LinkText>
            {after && ` ${after}`}
          </NoticeStrip>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strips: {
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_MEDIUM,
    paddingBottom: Theme.SPACE_MEDIUM,
  },
});
