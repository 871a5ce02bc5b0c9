import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { defineAccountFields } from '../../world/accounts';
import { DAY } from '../../world/clock';

type Rating = { id: number; reaction?: string; message?: string };

const LONGEST_FEEDBACK = 1000;

const opinions = defineAccountFields({ appRatings: [] as Rating[] });

export const appRating: Feature = {
  endpoints: handlers({
    APP_REIVIEW: signedIn(({ world, account, params }) => {
      const id = world.nextId('appRating', 1);
      opinions(account).appRatings.push({ id, reaction: params.text('reaction') });
      Object.assign(account, { appReviewed: true, toShowAppReviewPopUp: false });
      return { success: true, id };
    }),

    SEND_PRODUCT_FEEDBACK: signedIn(({ world, account, params }) => {
      const message = params.text('message') ?? '';
      if (message.length > LONGEST_FEEDBACK) {
        return {
          success: false,
          message: `Please keep your feedback within ${LONGEST_FEEDBACK} characters.`,
        };
      }
      const { appRatings } = opinions(account);
      const rating = appRatings.find(({ id }) => id === params.number('id'));
      if (rating) rating.message = message;
      else appRatings.push({ id: world.nextId('appRating', 1), message });
      return { success: true };
    }),

    NO_THANKS: signedIn(({ account }) => {
      Object.assign(account, { isNoThanks: true, toShowAppReviewPopUp: false });
      return { success: true };
    }),

    REMIND_ME_LATER: signedIn(({ world, account, params }) => {
      const askAgainAt = world.clock.now() + (params.flag('forOneDay') ? 1 : 30) * DAY;
      account.remindMeLaterDate = new Date(askAgainAt).toISOString();
      account.toShowAppReviewPopUp = false;
      return { success: true };
    }),
  }),
};
