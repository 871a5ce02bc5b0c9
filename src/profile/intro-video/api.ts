import type { PickedFile } from '@/platform/files/pickers';
import { flag, list, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { confirmedOutcomeOf } from '@/services/network/outcome';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { filePart, uploadsOf } from '@/services/network/transfers';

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

export const deleteIntroVideo = async (videoId: number) =>
  confirmedOutcomeOf(await server.get('DELETE_INTRO_VIDEO', { videoId }));

/** Without a file, only the categories of the old video change. */
export type VideoChange = { file?: PickedFile; categoryIds: number[]; oldVideoId?: number };

export async function saveIntroVideo(
  { file, categoryIds, oldVideoId }: VideoChange,
  watching?: Parameters<typeof uploads.upload>[2],
) {
  const parts = [
    file ? filePart('file', file) : { name: 'file', filename: '', data: '' },
    { name: 'categoryList', data: categoryIds.join(',') },
    ...(oldVideoId === undefined ? [] : [{ name: 'oldVideoId', data: String(oldVideoId) }]),
    ...(file ? [{ name: 'contentType', data: file.type }] : []),
  ];
  return confirmedOutcomeOf(await uploads.upload('UPLOAD_INTRO_VIDEO', parts, watching));
}
