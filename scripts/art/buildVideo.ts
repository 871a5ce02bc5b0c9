import { execFileSync } from 'node:child_process';
import { Theme } from '../../src/theme/Theme';
import { inProject } from './files';
import { render } from './render';

const FILE = 'marketplace/media/howBrivoloWorks/What is Brivolo Partnership new end.mp4';
const SLIDES = [
  'Students tell us what they need',
  'You answer their enquiry',
  'Give a demo class',
  'Teach, and get paid',
];
const SECONDS_EACH = 3;

const picture = (second: number) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="640" height="360" font-family="Figtree" text-anchor="middle">
    <rect width="640" height="360" fill="#0a2a66"/>
    <text x="320" y="50" font-size="14" fill="#b8c7e6">Sample video · ${second} s</text>
    <text x="320" y="115" font-size="20" font-weight="700" fill="${Theme.PRIMARY_COLOR}">How Brivolo works</text>
    <text x="320" y="175" font-size="34" font-weight="700" fill="#fff">${SLIDES[Math.floor(second / SECONDS_EACH)]}</text>
  </svg>`;

export function buildVideo() {
  const seconds = SLIDES.length * SECONDS_EACH;
  const frames = Array.from({ length: seconds }, (_, second) => Buffer.from(render(picture(second)).rgba));
  const chime = `aevalsrc='0.2*sin(2*PI*523*t)*exp(-4*mod(t,${SECONDS_EACH}))':s=22050:d=${seconds}`;
  const options = `-v error -y -f rawvideo -pix_fmt rgba -s 640x360 -r 1 -i - -f lavfi -i ${chime}
    -vf fps=15 -t ${seconds} -g 30 -pix_fmt yuv420p -profile:v baseline -b:a 16k -movflags +faststart -bitexact`;
  execFileSync('ffmpeg', [...options.split(/\s+/), inProject(FILE)], { input: Buffer.concat(frames) });
}
