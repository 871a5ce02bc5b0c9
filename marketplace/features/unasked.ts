import type { Field } from '@/services/network/fields';

// What is served though no screen asks for it yet. The feature that first does moves the row to its `api.ts`.
declare module '@/services/network/replies' {
  interface ReplyRows {
    unasked: {
      GET_TUTOR_PROGRESS_LIST: Field<{ progressPercent?: number }>;
    };
  }
}
