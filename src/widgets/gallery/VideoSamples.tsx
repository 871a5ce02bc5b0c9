import { useRef, useState } from 'react';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import { Theme } from '@/theme';
import { WhiteButton } from '..';
import { CountdownTimer } from '../countdown/CountdownTimer';
import { type VideoPlayerHandle, VideoPlayerView } from '../video/VideoPlayerView';
import { Sample } from './Sample';

const TUTORIAL = 'howBrivoloWorks/What is Brivolo Partnership new end.mp4';

export function VideoSamples() {
  const player = useRef<VideoPlayerHandle>(null);
  const [reported, setReported] = useState('');
  const [key, setKey] = useState(TUTORIAL);
  return (
    <>
      <Sample name="VideoPlayerView" reported={reported}>
        <VideoPlayerView
          ref={player}
          url={getVideoUrl(key)}
          paused
          handleLoad={() => setReported('loaded')}
          handleEnd={() => setReported('ended')}
          onFullscreenPlayerWillDismiss={() => setReported('left the full screen')}
        />
        <WhiteButton onPress={() => player.current?.handleVideoPress(false)}>Full screen</WhiteButton>
        <WhiteButton onPress={() => setKey(key === TUTORIAL ? 'missing.mp4' : TUTORIAL)}>
          {key === TUTORIAL ? 'A missing video' : 'The tutorial'}
        </WhiteButton>
      </Sample>
      <Sample name="With the platform's controls">
        <VideoPlayerView url={getVideoUrl(TUTORIAL)} paused showControls />
      </Sample>
    </>
  );
}

export function CountdownSamples() {
  const [hasFinished, setFinished] = useState(false);
  const colors = { digitBgColor: Theme.PRIMARY_COLOR, timeTxtColor: Theme.DARK_TXT_COLOR };
  return (
    <>
      <Sample name="CountdownTimer">
        <CountdownTimer until={2 * 86_400 + 3725} size={28} {...colors} />
      </Sample>
      <Sample name="Less than a day">
        <CountdownTimer until={3725} size={20} {...colors} />
      </Sample>
      <Sample name="Minutes and seconds, to its end" reported={hasFinished ? 'finished' : ''}>
        <CountdownTimer
          until={5}
          timeToShow={['M', 'S']}
          size={25}
          onFinish={() => setFinished(true)}
          {...colors}
        />
      </Sample>
    </>
  );
}
