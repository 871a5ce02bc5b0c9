import type { PickedFile } from '@/platform/files/pickers';
import type { Id } from '@/services/navigation/routes';
import { DONE, doneIfAccepted } from '@/services/network/changes';
import { flag, list, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { filePart, uploadsOf, type Watching } from '@/services/network/transfers';

export type IntroVideoItem = ValueOf<typeof readIntroVideo>;
export type OpenCategory = ValueOf<typeof readOpenCategory>;

const readIntroVideo = record({
  introVideo: required(record({ id: required(number), url: text, processStatus: record({ name: text }) })),
  topicList: list(record({ id: required(number), name: text })),
});

const readOpenCategory = record({ id: required(number), topicName: text });

const readGroup = record({ count: number, url: text });

export const server = requestsOf({
  GET_GALLERY_INFO: record({
    introVideos: readGroup,
    photos: readGroup,
    videos: readGroup,
    documents: readGroup,
  }),
  GET_INTRO_VIDEOS: record({
    videosList: list(readIntroVideo),
    /** Those that no video covers yet. */
    categoryList: list(readOpenCategory),
  }),
  GET_INTRO_VIDEO_UPLOAD_DETS: record({ showCoinMessage: flag }),
  DELETE_INTRO_VIDEO: serverReply,
});

export const uploads = uploadsOf({ UPLOAD_INTRO_VIDEO: serverReply });

export const loadGallery = () => server.get('GET_GALLERY_INFO');

export const loadIntroVideos = () => server.get('GET_INTRO_VIDEOS');

export const loadCoinOffer = () => server.get('GET_INTRO_VIDEO_UPLOAD_DETS');

/** A video that is gone already would be refused. */
export const deleteIntroVideo = safeToRepeat(
  async (videoId: number) => doneIfAccepted(await server.get('DELETE_INTRO_VIDEO', { videoId })),
  async (videoId) =>
    (await loadIntroVideos()).videosList?.every(({ introVideo }) => introVideo.id !== videoId) && DONE,
);

/** Without a file, only the categories of the old video change. */
export type VideoChange = { file?: PickedFile; categoryIds: number[]; oldVideoId?: number };

export const saveIntroVideo = (change: VideoChange, watching?: Watching) =>
  upload(change.file?.uri ?? change.oldVideoId, change, watching);

const upload = safeToRepeat(
  async (
    _: Id | undefined,
    { file, categoryIds, oldVideoId }: VideoChange,
    watching: Watching | undefined,
  ) => {
    const parts = [
      file ? filePart('file', file) : { name: 'file', filename: '', data: '' },
      { name: 'categoryList', data: categoryIds.join(',') },
      ...(oldVideoId === undefined ? [] : [{ name: 'oldVideoId', data: String(oldVideoId) }]),
      ...(file ? [{ name: 'contentType', data: file.type }] : []),
    ];
    return doneIfAccepted(await uploads.upload('UPLOAD_INTRO_VIDEO', parts, watching));
  },
  // A category has one video, and a new file gets a new id.
  async (_, { file, categoryIds, oldVideoId }) => {
    const { videosList = [] } = await loadIntroVideos();
    const others = videosList.filter(({ introVideo }) => !file || introVideo.id !== oldVideoId);
    const isThere = ({ topicList = [] }: IntroVideoItem) =>
      topicList.length === categoryIds.length && topicList.every(({ id = 0 }) => categoryIds.includes(id));
    return others.some(isThere) && DONE;
  },
);
