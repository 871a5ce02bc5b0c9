import { ScrollView } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { ChecklistRow, LoadFrame } from '@/widgets';
import { PageHeading } from '../shared/PageHeading';
import { loadGallery } from './api';

const KINDS = [
  {
    group: 'introVideos',
    icon: 'user-info',
    title: 'Intro Video',
    one: 'Intro Video',
    none: "You haven't uploaded an Intro Video yet.",
  },
  {
    group: 'photos',
    icon: 'gallery',
    title: 'Photo',
    one: 'Photo',
    none: "You haven't uploaded any photos yet.",
  },
  {
    group: 'videos',
    icon: 'trainer',
    title: 'Videos',
    one: 'Video',
    none: "You haven't uploaded any videos yet.",
  },
  {
    group: 'documents',
    icon: 'open-book',
    title: 'Documents',
    one: 'Document',
    none: 'No documents uploaded.',
  },
] as const;

export function GalleryOverview() {
  useHeader({ title: 'Gallery' });
  const { data, status, message, reload } = useNews(useLoaded(loadGallery));
  useOnReturn(reload);

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <ScrollView>
        <PageHeading
          title="Gallery"
          text="Add or remove photos, videos and documents to be displayed on your profile."
        />
        {KINDS.map(({ group, icon, title, one, none }) => {
          const { count = 0, url } = data?.[group] ?? {};
          return (
            <ChecklistRow
              key={group}
              icon={icon}
              title={title}
              status={count > 0 ? `${count} ${one}${count === 1 ? '' : 's'}` : none}
              isMissing={count <= 0}
              onPress={() => (group === 'introVideos' ? navigate('IntroVideoList') : url && openUrl(url))}
            />
          );
        })}
      </ScrollView>
    </LoadFrame>
  );
}
