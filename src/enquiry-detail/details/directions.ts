import { isIos } from '@/platform/device';
import { canOpenLink, openLink } from '@/platform/outside/otherApps';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { withQuery } from '@/services/network/query';

export type Place = { latitude: number; longitude: number };

/** Driving directions in the maps app; on an iPhone without it, on the maps web site. */
export async function openDirections(from: Place, to: Place) {
  if (!isIos()) return openGoogleMapWithNavigationMode(from, to);
  const route = `saddr=${written(from)}&daddr=${written(to)}&directionsmode=driving`;
  const inMapsApp = `comgooglemaps://?${route}`;
  if (await canOpenLink(inMapsApp)) await openLink(inMapsApp);
  else await openDirectLink(`https://maps.google.com/maps?${route}`);
}

/** Android hands this address to the maps app, so no native module is needed. */
function openGoogleMapWithNavigationMode(from: Place, to: Place) {
  return openLink(
    withQuery('https://www.google.com/maps/dir/', {
      api: 1,
      origin: written(from),
      destination: written(to),
      travelmode: 'driving',
      dir_action: 'navigate',
    }),
  );
}

const written = ({ latitude, longitude }: Place) => `${latitude},${longitude}`;
