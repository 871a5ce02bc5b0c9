import { StyleSheet, View } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Pictures, Theme } from '@/theme';
import { RemoteImage, Text, TextBolder, Touchable } from '@/widgets';
import type { OpenTarget } from './cardTargets';
import type { PlanItem } from './planLine';

/** Words and links beside the photo, each with its small picture. */
export function PlanRow({ items, open }: { items: PlanItem[]; open: OpenTarget }) {
  return (
    <View style={styles.row}>
      {items.map((item) => {
        const { text, target } = item;
        return target ? (
          <Touchable key={text} role="link" onPress={() => open(target)} style={styles.item}>
            <Words {...item} />
          </Touchable>
        ) : (
          <View key={text} style={styles.item}>
            <Words {...item} />
          </View>
        );
      })}
    </View>
  );
}

function Words({ text, look, badge }: PlanItem) {
  const Label = look ? TextBolder : Text;
  return (
    <>
      {badge ? (
        <RemoteImage
          source={badge === 'topTutor' ? getImageUrl(badge) : Pictures[badge]}
          placeholder={null}
          resizeMode="contain"
          style={styles.badge}
        />
      ) : null}
      <Label variant="body" tone="muted" style={[styles.text, look && styles[look]]}>
        {text}
      </Label>
    </>
  );
}

// Rows of small text stand closer than their touch areas are high; no area reaches a neighbour's words.
const OVERLAP = 5;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_LARGE },
  item: {
    minHeight: 44,
    minWidth: 44,
    maxWidth: '100%',
    marginVertical: -OVERLAP,
    paddingVertical: OVERLAP + Theme.SPACE_SMALL,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  badge: { width: 20, height: 20 },
  text: { flexShrink: 1 },
  link: { color: Theme.SECONDARY_COLOR },
  bold: { color: Theme.DARK_TXT_COLOR },
});
