import { defineTable, type World } from '../world/world';
import { profileOf } from './profiles';
import { defineRows, type Owner, type Row } from './rows';

interface IntroVideo extends Row {
  /** A key in the media bucket, or a complete address. */
  url: string;
  /** The `branchTopicId`s of the categories that it is for. */
  categoryIds: number[];
  uploadedAt: number;
}

export const introVideos = defineRows<IntroVideo>('intro video', 1_800_001);

type WebMedia = { photos: number; videos: number; documents: number };

const galleries = defineTable((world) => {
  const counts = new Map<number, WebMedia>();
  if (world.name === 'empty') return counts;
  for (const name of ['tutor', 'newhome']) {
    const account = world.accounts.named(name);
    const categoryIds = profileOf(world, account).categories.map(({ branchTopicId }) => branchTopicId);
    introVideos.add(world, account, {
      url: 'video/intro.mp4',
      categoryIds: categoryIds.slice(0, 1),
      uploadedAt: 0,
    });
    counts.set(account.memberId, { photos: 2, videos: 0, documents: 1 });
  }
  return counts;
});

/** How many items the gallery has of the kinds that are managed on the web site. Changed in place. */
export function webMediaOf(world: World, { memberId }: Owner): WebMedia {
  const media = galleries(world).get(memberId) ?? { photos: 0, videos: 0, documents: 0 };
  galleries(world).set(memberId, media);
  return media;
}
