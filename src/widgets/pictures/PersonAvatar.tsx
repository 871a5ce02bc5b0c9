import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Photo } from '@/platform/media/Photo';
import { avatarColorOf } from '@/services/constants/EnquiryConstants';
import { Fonts, Icon, Palette, Theme } from '@/theme';
import { ListItemAvtarText } from '../text/Text';

type PersonAvatarProps = {
  name?: string | null;
  /** As the server sends it: a picture's address, or a colour that begins with "#". */
  imageUrl?: string | null;
  /** Appended as "?r=", so that a changed picture is fetched afresh. Keep it steady while a screen is open. */
  stamp?: string | number;
  /** Picks the circle's colour when `imageUrl` holds none. */
  colorId?: string | number | null;
  /** Shows the group icon in place of the initial. */
  isBatch?: boolean;
  /** The initial of someone without a name. */
  fallbackInitial?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** A round picture, or an initial on a colour where there is none or it fails to load. */
export function PersonAvatar({
  name,
  imageUrl,
  stamp,
  colorId,
  isBatch,
  fallbackInitial = 'A',
  size = 40,
  style,
}: PersonAvatarProps) {
  const isColor = imageUrl?.startsWith('#');
  const backgroundColor = imageUrl && isColor ? imageUrl : colorOf(colorId);
  const [initial = fallbackInitial] = name?.trim() ?? '';
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size, backgroundColor }, style]}>
      {isBatch ? (
        <Icon name="group" size={size * 0.55} color={Theme.WHITE_COLOR} />
      ) : (
        <ListItemAvtarText
          allowFontScaling={false}
          style={[styles.initial, { fontSize: size * 0.42, lineHeight: size }]}
        >
          {initial.toUpperCase()}
        </ListItemAvtarText>
      )}
      {imageUrl && !isColor ? <Photo uri={stamped(imageUrl, stamp)} /> : null}
    </View>
  );
}

function colorOf(id: PersonAvatarProps['colorId']) {
  return id === null || id === undefined ? Palette.plainAvatar : avatarColorOf(id);
}

function stamped(address: string, stamp: PersonAvatarProps['stamp']) {
  return stamp === undefined ? address : `${address}${address.includes('?') ? '&' : '?'}r=${stamp}`;
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 999 },
  initial: { fontFamily: Fonts.medium },
});
