import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { type Account, defineAccountFields } from '../../world/accounts';

const asker = defineAccountFields({ assistantHistory: [] as { role: 'user' | 'model'; content: string }[] });

/** The first row that fits answers. */
const SCRIPT: [RegExp, (account: Account) => string][] = [
  [
    /\bcoins?\b/i,
    ({ coins }) => `You have ${coins} coins. You spend them to contact students and to book demos.`,
  ],
  [
    /\b(pay|fee)/i,
    () => 'Request fees from the enquiry or the student. You are paid every week for completed classes.',
  ],
  [
    /\bdemos?\b/i,
    () => 'Students book demos in the slots that you set in your Calendar, under Demo Availability.',
  ],
  [/^(hi|hello|hey)\b/i, ({ firstName }) => `Hello ${firstName}! Ask me about coins, payments or demos.`],
];

export const supportAssistant: Feature = {
  endpoints: handlers({
    GET_GOOGLE_CHATBOT_HISTORY: signedIn(({ account }) => ({
      history: asker(account).assistantHistory.map((entry, place) => ({ id: place + 1, ...entry })),
    })),

    GET_GOOGLE_CHATBOT_RESPONSE: signedIn(({ account, params }) => {
      const prompt = params.text('prompt');
      if (prompt.trim() === '') throw new HttpError(400, 'No question is given');
      const result = SCRIPT.find(([asks]) => asks.test(prompt))?.[1](account) ?? '@@NEEDS_SUPPORT@@';
      asker(account).assistantHistory.push(
        { role: 'user', content: prompt },
        { role: 'model', content: result },
      );
      return { result };
    }),
  }),
};
