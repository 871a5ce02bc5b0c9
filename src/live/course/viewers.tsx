import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { PdfView } from '@/platform/viewers/PdfView';
import { isWebAddress } from '@/platform/viewers/pageRules';
import { WebPage } from '@/platform/viewers/WebPage';
import type { ScreenProps } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { EmptyState, LoadFrame } from '@/widgets';
import { videoAddress } from '@/widgets/video/videoTexts';
import { embedAddress } from './embedAddress';
import { UnitFrame } from './UnitFrame';
import { UnitVideo, VideoUnavailable } from './UnitVideo';

const NOT_OPENED = 'This document could not be opened.';

export function DocumentUnit({ params }: ScreenProps<'DocumentUnit'>) {
  const [hasFailed, setFailed] = useState(false);
  const title = params.headerTitle ?? '';
  return (
    <UnitFrame params={params}>
      {({ url: given, contentType }) => {
        const url = videoAddress(given);
        if (!isWebAddress(url))
          return <EmptyState icon="document" text="Sorry, this document is unavailable." />;
        if (hasFailed)
          return <LoadFrame status="failed" message={NOT_OPENED} onRetry={() => setFailed(false)} />;
        if (contentType !== 'application/pdf') return <WebPage url={url} title={title} />;
        return <PdfView url={url} title={title} onError={() => setFailed(true)} />;
      }}
    </UnitFrame>
  );
}

export function VideoUnit({ params }: ScreenProps<'VideoUnit'>) {
  return (
    <UnitFrame params={params} showsName>
      {({ url }) => <UnitVideo url={videoAddress(url)} />}
    </UnitFrame>
  );
}

export function YoutubeVideoUnit({ params }: ScreenProps<'YoutubeVideoUnit'>) {
  const { height } = useScreenSize();
  // Nothing else silences another site's player under a call.
  const isInFront = useIsFocused();
  return (
    <UnitFrame params={params} showsName>
      {({ url }) => {
        const address = embedAddress(url);
        if (!address) return <VideoUnavailable />;
        return (
          <View style={[styles.embed, { height: height / 2 }]}>
            {isInFront ? <WebPage url={address} title={params.headerTitle ?? ''} runsScripts /> : null}
          </View>
        );
      }}
    </UnitFrame>
  );
}

const styles = StyleSheet.create({ embed: { flexShrink: 1, backgroundColor: Theme.LIGHT_GREY_COLOR } });
