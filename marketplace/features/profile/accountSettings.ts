import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';

const KINDS = ['message', 'enquiry', 'qna'] as const;
const SHORTEST_PASSWORD = 6;

const listener = defineAccountFields({ notifications: { message: true, enquiry: true, qna: true } });

export function wantsMessagePushes(world: World, memberId: number) {
  const account = world.accounts.withId(memberId);
  return account !== undefined && listener(account).notifications.message;
}

export const accountSettings: Feature = {
  endpoints: handlers({
    GET_NOTIFICATION_PREFERENCE: signedIn(({ account }) => listener(account).notifications),

    UPDATE_NOTIFICATION_PREFERENCE: signedIn(({ account, params }) => {
      const kind = KINDS.find((each) => each === params.text('type'));
      if (!kind) return { success: false, message: 'There is no such notification.' };
      const { notifications } = listener(account);
      notifications[kind] = !notifications[kind];
      return { success: true };
    }),

    UPDATEPASSWORD: signedIn(({ account, params }) => {
      const [old, password] = [params.text('oldPasswd'), params.text('password')];
      const isAskedToChange = account.showTempPwd || account.nextStep === 'CHANGE_PASSWORD';
      // The same request again, whose first answer was lost, changes nothing.
      const isRepeated = password === account.password;
      if (old === '' ? !isAskedToChange && !isRepeated : old !== account.password) {
        return { success: false, errorMsg: 'Your current password is needed to set a new one.' };
      }
      if (password !== params.text('repasswd'))
        return { success: false, errorMsg: 'The passwords do not match.' };
      if (password.length < SHORTEST_PASSWORD) {
        return { success: false, errorMsg: `A password needs at least ${SHORTEST_PASSWORD} characters.` };
      }
      Object.assign(account, { password, showTempPwd: false });
      if (account.nextStep === 'CHANGE_PASSWORD') account.nextStep = 'DASHBOARD';
      return { success: true };
    }),
  }),
};
