import { useState } from 'react';
import { View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { UNKNOWN_TYPE } from '@/platform/files/pickTypes';
import { requestFilesPermission } from '@/platform/permissions';
import { PdfView } from '@/platform/viewers/PdfView';
import { WebPage } from '@/platform/viewers/WebPage';
import { clock } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { validateUrl } from '@/services/network/SafeLink';
import { saveFile } from '@/services/network/transfers';
import { showToast } from '@/services/showToast';
import { showSnackBarMessage } from '@/services/snackBar';
import { Button, EmptyState, LoadFrame, layout, RemoteImage } from '@/widgets';
import { VideoPlayerView } from '@/widgets/video/VideoPlayerView';
import { AudioPlayer } from './AudioPlayer';
import { savedNameOf, viewerOf } from './fileRules';

const NOT_OPENED = 'This file could not be opened.';

/** Shows a file by its type. It can be saved where that is allowed, and where there is no other way to it. */
export function FileViewer({ params: { item = {}, url, canDownload } }: ScreenProps<'FileViewer'>) {
  const title = item.contentName ?? '';
  const address = validateUrl(url);
  useHeader({ title });
  const [download, isDownloading] = useSubmitOnce((from: string) => save(from, item));

  if (!address) return <EmptyState icon="file" text={NOT_OPENED} />;
  return (
    <View style={layout.screen}>
      <View style={layout.fill}>
        <Viewer key={address} url={address} type={item.contentType ?? ''} title={title || 'File'} />
      </View>
      {canDownload || viewerOf(item.contentType ?? '') === 'none' ? (
        <View style={layout.foot}>
          <Button isSubmitting={isDownloading} onPress={() => download(address)}>
            Download
          </Button>
        </View>
      ) : null}
    </View>
  );
}

function Viewer({ url, type, title }: { url: string; type: string; title: string }) {
  const [hasFailed, setFailed] = useState(false);
  const fail = () => setFailed(true);
  if (hasFailed) return <LoadFrame status="failed" message={NOT_OPENED} onRetry={() => setFailed(false)} />;
  switch (viewerOf(type)) {
    case 'pdf':
      return <PdfView url={url} title={title} onError={fail} />;
    case 'video':
      return <VideoPlayerView showControls url={url} />;
    case 'audio':
      return <AudioPlayer url={url} />;
    case 'picture':
      return (
        <RemoteImage source={url} label={title} resizeMode="contain" style={layout.fill} onError={fail} />
      );
    case 'page':
      return <WebPage url={url} title={title} />;
    case 'none':
      return <EmptyState icon="file" text="This kind of file can't be shown here." />;
  }
}

async function save(url: string, item: RouteParams['FileViewer']['item']) {
  if (!(await requestFilesPermission())) {
    return showSnackBarMessage('negetive', 'Please allow access to your storage to download the file.');
  }
  const type = item.contentType ?? '';
  const fileName = savedNameOf(item.contentName ?? '', type, url, clock.date());
  // An iPhone's notice is an alert, which would stand in the way of its document viewer.
  if (isAndroid()) showToast('Downloading...');
  const description = item.name || fileName;
  await saveFile({ url, headers: {}, fileName, mimeType: type || UNKNOWN_TYPE, description });
}
