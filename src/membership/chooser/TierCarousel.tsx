import { useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { Shadows, Theme } from '@/theme';
import { BulletList, IconButton, TextBolder, Touchable } from '@/widgets';
import { tierTitle } from '../shared/packages';
import { getPlanDescription } from './tierTexts';

type Card = { name: string; lines: string[] };
type Props = { cards: Card[]; front: number; onTurn: (front: number) => void };

export function TierCarousel({ cards, front, onTurn }: Props) {
  const scroller = useRef<ScrollView>(null);
  const stripWidth = useRef(0);
  const { width } = useScreenSize();
  const slot = Math.round(width * 0.75) + 2 * Math.round(width * 0.04);
  const margin = (width - slot) / 2;
  const show = (place: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: place * slot, animated });

  function follow(offset: number) {
    const place = Math.min(Math.max(Math.round(offset / slot), 0), cards.length - 1);
    if (place !== front) onTurn(place);
  }

  // The height changes in the middle of a swipe, which must go on.
  function keepFront(newWidth: number) {
    if (newWidth !== stripWidth.current) show(front, false);
    stripWidth.current = newWidth;
  }

  return (
    <View>
      <ScrollView
        ref={scroller}
        horizontal
        // Phones snap by the interval. A browser knows only paging, and snaps each card to the scroll padding.
        pagingEnabled
        snapToInterval={slot}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onContentSizeChange={keepFront}
        style={[styles.strip, { scrollPaddingLeft: margin } as ViewStyle]}
        contentContainerStyle={{ paddingHorizontal: margin }}
      >
        {cards.map((card, place) => (
          <View key={card.name} style={[styles.slot, { width: slot }, place !== front && styles.aside]}>
            <TierCard {...card} isFront={place === front} />
          </View>
        ))}
      </ScrollView>
      <View role="tablist" style={styles.dots}>
        {cards.map(({ name }, place) => (
          <Touchable
            key={name}
            role="tab"
            label={tierTitle(name)}
            aria-selected={place === front}
            onPress={() => show(place, true)}
            style={styles.dotArea}
          >
            <View style={[styles.dot, place !== front && styles.otherDot]} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const BANDS: Record<string, { backgroundColor: string; color: string }> = {
  SILVER: { backgroundColor: Theme.SILVER, color: Theme.DARK_TXT_COLOR },
  GOLD: { backgroundColor: Theme.GOLD, color: Theme.DARK_TXT_COLOR },
  PLATINUM: { backgroundColor: Theme.PLATINUM, color: Theme.WHITE_COLOR },
  STARTER: { backgroundColor: Theme.STARTER, color: Theme.WHITE_COLOR },
  PRO: { backgroundColor: Theme.PRO, color: Theme.DARK_TXT_COLOR },
  BUSINESS: { backgroundColor: Theme.BUSINESS, color: Theme.WHITE_COLOR },
};

function TierCard({ name, lines, isFront }: Card & { isFront: boolean }) {
  const { backgroundColor = Theme.OFF_WHITE_COLOR, color = Theme.DARK_TXT_COLOR } = BANDS[name] ?? {};
  const moveToMembershipPlanDetails = () =>
    navigate(forAuth('PlanDescriptionPage'), { planName: name, planType: name, getPlanDescription });
  return (
    <View style={styles.card}>
      <View style={[styles.band, { backgroundColor }]}>
        <TextBolder role="heading" variant="title" style={[styles.name, { color }]}>
          {tierTitle(name)}
        </TextBolder>
        <IconButton
          icon="info"
          label={`Benefits of ${tierTitle(name)}`}
          color={color}
          onPress={moveToMembershipPlanDetails}
        />
      </View>
      <View style={!isFront && styles.cutToFront}>
        <BulletList lines={lines} variant="caption" bold style={styles.lines} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  slot: { flexGrow: 1, paddingHorizontal: 2, paddingVertical: Theme.SPACE_MEDIUM },
  aside: { opacity: 0.7, transform: [{ scale: 0.94 }] },
  card: { flexGrow: 1, borderRadius: 12, backgroundColor: Theme.WHITE_COLOR, boxShadow: Shadows.card },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 44,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  name: { flex: 1, textAlign: 'center' },
  // Only the front card gives the strip its height, so that a short one has its prices close below.
  cutToFront: { height: 0, flexGrow: 1, overflow: 'hidden' },
  lines: { padding: Theme.SPACE_LARGE },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dotArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Theme.SECONDARY_COLOR },
  otherDot: { opacity: 0.4, transform: [{ scale: 0.8 }] },
});
