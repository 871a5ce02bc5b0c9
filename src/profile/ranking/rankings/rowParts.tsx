import type { ReactNode } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';
import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { getImageUrl, getMemberPhotoUrl } from '@/services/network/mediaAddresses';
import { Pictures, Theme } from '@/theme';
import {
  Button,
  Glyph,
  type GlyphSource,
  PersonAvatar,
  Text,
  TextBolder,
  Touchable,
  touchLine,
} from '@/widgets';
import type { RankerDocument } from '../api';

export type RankerRowProps = {
  ranker: RankerDocument;
  rank: number;
  /** In the top list, and not among the nearest competitors. */
  isAtTop: boolean;
  isOwn: boolean;
  isBoosted: boolean;
  hasCertificationHint: boolean;
};

export const openCertifications = () => void openUrl('/certifications');
export const openScoreActions = () => navigate('VelscoreIncreaseActions');

export function RankerPhoto({ ranker, isOwn }: Pick<RankerRowProps, 'ranker' | 'isOwn'>) {
  const ownPhoto = useAccount().user?.memberPhotoURL || getImageUrl('Profile_icon');
  const { name, memberId = '', image_extension = '' } = ranker;
  const imageUrl = isOwn ? ownPhoto : getMemberPhotoUrl(memberId, image_extension);
  return <PersonAvatar name={name} colorId={memberId} imageUrl={imageUrl} size={48} />;
}

export function Fact({ icon, children }: { icon: GlyphSource; children: ReactNode }) {
  return (
    <View style={rowStyles.fact}>
      <Glyph icon={icon} size={16} color={Theme.MEDIUM_TXT_COLOR} />
      <Text variant="caption" tone="muted" style={rowStyles.shrinks}>
        {children}
      </Text>
    </View>
  );
}

export function SmallPicture({ source }: { source: ImageRequireSource }) {
  return <Image source={source} resizeMode="contain" style={rowStyles.smallPicture} />;
}

type LinkProps = { picture?: ImageRequireSource; label: string; isChip?: boolean; onPress: () => void };

export function RowLink({ picture, label, isChip, onPress }: LinkProps) {
  return (
    <Touchable role="link" onPress={onPress} style={[touchLine, isChip && rowStyles.chip]}>
      {picture ? <SmallPicture source={picture} /> : null}
      <TextBolder variant="note" tone="link">
        {label}
      </TextBolder>
    </Touchable>
  );
}

export function GetCertifiedLink() {
  return <RowLink picture={Pictures.cerfitifed2} label="Get Certified" onPress={openCertifications} />;
}

export function FreeTutorRow({ ranker }: { ranker: RankerDocument }) {
  return (
    <View style={[rowStyles.row, rowStyles.tinted]}>
      <View style={rowStyles.head}>
        <RankerPhoto ranker={ranker} isOwn />
        <View style={rowStyles.texts}>
          <TextBolder variant="lead">{ranker.name}</TextBolder>
          <Text variant="note" tone="muted">
            To see your rank among Tutor Partners
          </Text>
        </View>
      </View>
      <Button onPress={() => navigate('BuyMoreCoinsPage')}>{APPLY_FOR_PARTNERSHIP}</Button>
    </View>
  );
}

export const rowStyles = StyleSheet.create({
  row: {
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  tinted: { backgroundColor: Theme.BLUE_BACKGROUND },
  head: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.SPACE_LARGE },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  shrinks: { flexShrink: 1 },
  smallPicture: { width: 18, height: 18 },
  chip: {
    paddingHorizontal: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: Theme.SECONDARY_COLOR,
  },
});
