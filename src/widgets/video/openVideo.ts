import { navigate } from '@/services/navigation/NavigationService';
import { getVideoUrl } from '@/services/network/mediaAddresses';

/** Opens one of the marketplace's own videos, such as "howBrivoloWorks/resheduleDemo.mp4". */
export const openVideo = (key: string) =>
  navigate('FileViewer', { item: { contentType: 'video/mp4' }, url: getVideoUrl(key) });
