import { StyleSheet, View } from 'react-native';
import { MapView } from '@/platform/media/MapView';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { Pictures, Shadows, Theme } from '@/theme';
import { DetailItem, TextBolder, Touchable } from '@/widgets';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import { openDirections, type Place } from './directions';

/** Where the student lives. A press shows the way there, or asks a provider without an address for one. */
export function StudentMap({ detail }: { detail: EnquiryDetail }) {
  const student = placeOf(detail.seekerLocation);
  const provider = placeOf(detail.providerLocation);
  if (!detail.showMapView || !student) return null;

  const showTheWay = () => {
    if (provider) inBackground(openDirections(provider, student), 'Opening directions');
    else if (detail.addGoogleAddress) void openUrl(detail.addGoogleAddress);
  };

  return (
    <DetailItem label="Student Location">
      <Touchable label="View on Map" onPress={showTheWay} style={styles.area}>
        <View style={styles.map}>
          <MapView {...student} title="Student Location" markerPicture={Pictures.seeker_marker} />
        </View>
        <View style={styles.tag}>
          <TextBolder variant="body" tone="link">
            View on Map
          </TextBolder>
        </View>
      </Touchable>
    </DetailItem>
  );
}

function placeOf({ latitude, longitude }: Partial<Place> = {}): Place | undefined {
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}

const styles = StyleSheet.create({
  area: { marginTop: 6 },
  map: { height: 150, borderRadius: 10, overflow: 'hidden', pointerEvents: 'none' },
  tag: {
    alignSelf: 'center',
    marginTop: -8,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderRadius: 15,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.card,
  },
});
