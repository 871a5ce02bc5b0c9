import { buildAnimations } from './buildAnimations';
import { buildIconFont } from './buildIconFont';
import { buildIconPaths } from './buildIconPaths';
import { buildPictures } from './buildPictures';
import { buildSounds } from './buildSounds';
import { buildVideo } from './buildVideo';

// `npm run art` makes everything, `npm run art icons` one kind. What it makes is committed.
const builders = {
  icons: buildIconPaths,
  font: buildIconFont,
  pictures: buildPictures,
  animations: buildAnimations,
  sounds: buildSounds,
  video: buildVideo,
};

async function main(wanted: string[]) {
  const unknown = wanted.filter((kind) => !(kind in builders));
  if (unknown.length > 0) throw new Error(`Choose from: ${Object.keys(builders).join(', ')}`);
  for (const [kind, build] of Object.entries(builders)) {
    if (wanted.length === 0 || wanted.includes(kind)) await build();
  }
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
