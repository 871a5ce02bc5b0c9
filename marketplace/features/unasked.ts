import type { Field } from '@/services/network/fields';

type UpcomingLiveClass = {
  courseSessionId: number;
  courseName: string;
  startTime: string;
  endTime: string;
  attendeeNameString: string;
  attendeeList: { name: string; imageUrl: string }[];
};

// What is served though no screen asks for it yet. The feature that first does moves the row to its `api.ts`.
declare module '@/services/network/replies' {
  interface ReplyRows {
    unasked: {
      GET_LIVE_CLASS_DETAILS_FOR_USER: Field<{ liveClassData?: Record<string, UpcomingLiveClass[]> }>;
      GET_TUTOR_PROGRESS_LIST: Field<{ progressPercent?: number }>;
      MY_MEMBERSHIP_PAGE: Field<{
        CoinsBalance?: number;
        MembershipType?: string;
        referralMaxAmount?: number;
      }>;
    };
  }
}
