import { StyleSheet, View } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Pictures, Theme } from '@/theme';
import { RemoteImage, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import type { OpenTarget } from './cardTargets';
import type { PlanItem } from './planLine';

/** Words and links beside the photo, each with its small picture. */
export function PlanRow({ items, open }: { items: PlanItem[]; open: OpenTarget }) {
  return (
    <View style={styles.row}>
      {items.map((item) => {
        const { text, target } = item;
        return target ? (
          <Touchable key={text} role="link" onPress={() => open(target)} style={touchLine}>
            <Words {...item} />
          </Touchable>
        ) : (
          <View key={text} style={touchLine}>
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_LARGE },
  badge: { width: 20, height: 20 },
  text: { flexShrink: 1 },
  link: { color: Theme.SECONDARY_COLOR },
  bold: { color: Theme.DARK_TXT_COLOR },
});
