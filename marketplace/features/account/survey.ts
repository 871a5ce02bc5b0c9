import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { type Account, defineAccountFields } from '../../world/accounts';

const answers = defineAccountFields({ surveyScore: null as number | null, surveyReason: '' });

export const surveyFormIdOf = (account: Account) => account.memberId + 40_000;

export const survey: Feature = {
  endpoints: handlers({
    MAKE_FEEDBACK_REVIEW: signedIn((call) => {
      const rating = call.params.number('rating', 0);
      if (rating < 1 || rating > 10) throw new HttpError(400, 'A score lies between 1 and 10');
      formOf(call).surveyScore = rating;
      return { success: true };
    }),

    REGISTER_FEEDBACK_REVIEW: signedIn((call) => {
      Object.assign(formOf(call), { surveyReason: call.params.text('feedback'), showNPSForm: false });
      return { success: true };
    }),
  }),
};

function formOf({ account, params }: MemberCall) {
  if (params.number('id') !== surveyFormIdOf(account)) throw new HttpError(404, 'No such survey');
  return answers(account);
}
