import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** A plucked tone that starts at a time, in ffmpeg's expression language. */
const tone = (hertz: number, at: number, decay: number) =>
  `gte(t,${at})*sin(2*PI*${hertz}*t)*min(1,abs(t-${at})*200)*exp(-${decay}*abs(t-${at}))`;

const TUNE = [392, 440, 523, 440, 587, 523, 440, 392, 330, 392, 440, 523, 587, 523];

const SOUNDS = [
  { path: 'assets/sounds/new_chat.mp3', seconds: 0.45, tones: [tone(880, 0, 22), tone(1319, 0.08, 14)] },
  {
    path: 'assets/sounds/brivolonotification.mp3',
    seconds: 0.9,
    tones: [tone(659, 0, 12), tone(880, 0.12, 12), tone(1109, 0.24, 8)],
  },
  {
    path: 'marketplace/media/call-recording.mp3',
    seconds: 8,
    tones: TUNE.map((hertz, beat) => tone(hertz, beat / 2, 4)),
  },
];

export function buildSounds() {
  for (const { path, seconds, tones } of SOUNDS) {
    const file = join(__dirname, '../..', path);
    const source = `aevalsrc='0.3*(${tones.join('+')})':s=22050:d=${seconds}`;
    mkdirSync(dirname(file), { recursive: true });
    execFileSync('ffmpeg', [
      '-v',
      'error',
      '-y',
      '-f',
      'lavfi',
      '-i',
      source,
      '-b:a',
      '32k',
      '-bitexact',
      file,
    ]);
  }
}
