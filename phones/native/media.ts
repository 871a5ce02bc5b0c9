import { setTimeout as sleep } from 'node:timers/promises';
import type { Untyped } from '../screen/views';
import type { Hardware } from './modules';
import { SharedObject } from './sharedObject';

const FILM_SECONDS = 60;

/** Sounds and films. On an iPhone they share one audio session, which may silence other apps. */
export function mediaModules({ system, engine, disk }: Hardware, noteCall: (call: string) => void) {
  let isSharing = false;

  class Sound extends SharedObject {
    play() {
      if (system !== 'ios') return;
      // expo-audio's AudioModule.swift hands on the system's refusal.
      if (disk.isInCall) throw new Error('Session activation failed');
      if (!isSharing) noteCall("another app's music stops");
    }
    pause() {}
    remove() {}
    async seekTo() {}
  }

  /** Where films run at all, each is over in a second. */
  class Film extends SharedObject {
    currentTime = 0;
    #isPlaying = false;
    constructor(private source: { uri: string }) {
      super();
      if (disk.runsFilms) engine.soon(() => this.emit('sourceLoad', { duration: FILM_SECONDS }));
    }
    play() {
      [this.#isPlaying, isSharing] = [true, false];
      if (disk.runsFilms) void engine.working(sleep(1000)).then(engine.guarded(() => this.#end()));
    }
    /** Only this gives the session back: expo-video's VideoPlayer.swift forgets it where a film is released. */
    pause() {
      [this.#isPlaying, isSharing] = [false, true];
    }
    replace() {}
    #end() {
      if (!this.#isPlaying || this.currentTime === FILM_SECONDS) return;
      noteCall(`played ${this.source.uri}`);
      this.currentTime = FILM_SECONDS;
      this.pause();
      this.emit('playToEnd');
      this.emit('timeUpdate', { currentTime: FILM_SECONDS - 0.04 });
    }
  }

  /** What the view of a film can do besides. */
  const fullScreen = {
    async enterFullscreen(this: Untyped) {
      this.isFullScreen = true;
      engine.soon(() => this.props.onFullscreenEnter?.());
      // It covers all that could be pressed, so the provider leaves it where no film will end.
      if (!disk.runsFilms) void engine.working(sleep(50)).then(engine.guarded(() => this.exitFullscreen()));
    },
    async exitFullscreen(this: Untyped) {
      // VideoModule.swift hides them there too, and with them the way to play and to leave.
      if (system === 'ios' && !this.props.nativeControls) engine.complain('A full screen has no controls');
      this.isFullScreen = false;
      engine.soon(() => this.props.onFullscreenExit?.());
    },
    componentWillUnmount(this: Untyped) {
      if (this.isFullScreen) engine.complain('A full screen stays open without its film');
    },
  };

  return {
    ExpoAudio: {
      AudioPlayer: Sound,
      AudioRecorder: class extends Sound {},
      AudioPlaylist: class extends Sound {},
      async setAudioModeAsync({ interruptionMode }: { interruptionMode: string }) {
        isSharing = interruptionMode === 'mixWithOthers';
        // AudioModule.kt also chooses the speaker, which an older phone does for a call too.
        if (system === 'android' && disk.isInCall) engine.complain('The call is turned to the loudspeaker');
      },
    },
    ExpoVideo: {
      VideoPlayer: Film,
      VideoThumbnail: SharedObject,
      ViewPrototypes: { ExpoVideo_VideoView: fullScreen, ExpoVideo_SurfaceVideoView: fullScreen },
    },
  };
}
