import { type Feature, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { answeredCategories, introVideos, profileOf, webMediaOf } from '../../tables';
import type { Account } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import type { World } from '../../world/world';

const PROCESSING_TIME = 2 * MINUTE;
const WEB_KINDS = { photos: 'photo', videos: 'video', documents: 'document' } as const;

type WebKind = keyof typeof WEB_KINDS;

const pathOf = (kind: WebKind) => `/gallery/${kind}`;
const refusal = (message: string) => ({ success: false, message });

export const gallery: Feature = {
  endpoints: handlers({
    GET_GALLERY_INFO: signedIn(({ world, account }) => {
      const group = (kind: WebKind) => ({ count: webMediaOf(world, account)[kind], url: pathOf(kind) });
      return {
        introVideos: { count: introVideos.of(world, account).length },
        photos: group('photos'),
        videos: group('videos'),
        documents: group('documents'),
      };
    }),

    GET_INTRO_VIDEOS: signedIn(({ world, account }) => ({
      videosList: introVideos
        .of(world, account)
        .reverse()
        .map(({ id, url, uploadedAt, categoryIds }) => ({
          introVideo: {
            id,
            url,
            processStatus: {
              name: world.clock.now() < uploadedAt + PROCESSING_TIME ? 'PENDING_PROCESS' : 'READY',
            },
          },
          topicList: profileOf(world, account)
            .categories.filter(({ branchTopicId }) => categoryIds.includes(branchTopicId))
            .map(({ branchTopicId, topicName }) => ({ id: branchTopicId, name: topicName })),
        })),
      categoryList: openCategories(world, account),
    })),

    GET_INTRO_VIDEO_UPLOAD_DETS: signedIn(({ world, account }) => ({
      showCoinMessage: introVideos.of(world, account).length === 0,
    })),

    UPLOAD_INTRO_VIDEO: signedIn(saveVideo),

    DELETE_INTRO_VIDEO: signedIn(({ world, account, params }) => {
      const video = introVideos.find(world, account, params.number('videoId'));
      if (!video) return refusal('This video is no longer there.');
      introVideos.remove(world, video);
      return { success: true };
    }),
  }),

  pageActions: (Object.keys(WEB_KINDS) as WebKind[]).map((kind) => ({
    label: `Add a ${WEB_KINDS[kind]}`,
    isOffered: ({ path }) => path === pathOf(kind),
    run: ({ world, account }) => {
      webMediaOf(world, account)[kind] += 1;
      return `The ${WEB_KINDS[kind]} is in your gallery.`;
    },
  })),
};

function openCategories(world: World, account: Account) {
  const covered = introVideos.of(world, account).flatMap(({ categoryIds }) => categoryIds);
  return answeredCategories(profileOf(world, account))
    .filter(({ branchTopicId }) => !covered.includes(branchTopicId))
    .map(({ branchTopicId, topicName }) => ({ id: branchTopicId, topicName }));
}

function saveVideo({ world, account, params, files }: MemberCall) {
  const old = introVideos.find(world, account, params.number('oldVideoId'));
  if (params.has('oldVideoId') && !old) return refusal('This video is no longer there.');

  const categoryIds = params.text('categoryList').split(',').filter(Boolean).map(Number);
  if (categoryIds.length === 0) return refusal('Please select a category for Intro Video');
  const allowed = [...openCategories(world, account).map(({ id }) => id), ...(old?.categoryIds ?? [])];
  if (categoryIds.some((id) => !allowed.includes(id))) {
    return refusal('Please choose among your categories that have no Intro Video yet.');
  }

  const file = files.find(({ field, content }) => field === 'file' && content.length > 0);
  if (old && !params.has('contentType')) {
    old.categoryIds = categoryIds;
    return { success: true };
  }
  if (!file?.type.startsWith('video/')) return refusal('Please choose a video file.');
  if (old) introVideos.remove(world, old);
  introVideos.add(world, account, {
    url: world.uploads.keep(file),
    categoryIds,
    uploadedAt: world.clock.now(),
  });
  return { success: true };
}
