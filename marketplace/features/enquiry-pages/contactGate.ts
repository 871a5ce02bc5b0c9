import type { Feature } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { type Profile, profileOf } from '../../tables';
import { onEnquiry } from './enquiryPages';

/** A lesson is marked for one enquiry, and holds for all. */
const markLesson = (lesson: keyof Profile['lessons']) =>
  onEnquiry('id', ({ world, account }) => {
    profileOf(world, account).lessons[lesson] = true;
    return { success: true, status: true };
  });

export const contactGate: Feature = {
  endpoints: handlers({
    VIDEO_WATCHED: markLesson('hasWatchedVideo'),
    MARK_LEARN_HOW_TO_GET_PAYING_STUDENTS: markLesson('hasReadTips'),
  }),
};
