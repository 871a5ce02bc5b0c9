import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { knownDevices } from '../../tables';

export const devices: Feature = {
  endpoints: handlers({
    REGISTER_DEVICE: ({ world, params }) => {
      const deviceId = params.text('deviceId');
      if (!deviceId) return { success: false, message: 'The device has no id.' };
      const known = knownDevices(world);
      known.set(deviceId, { ...known.get(deviceId), deviceId, registration: params.all });
      return { success: true };
    },

    REFRESH_FCM_TOKEN: signedIn(({ world, account, params }) => {
      const [deviceId, pushToken] = [params.text('deviceId'), params.text('regId')];
      if (!pushToken || !deviceId) return { success: false, message: 'The token or the device is missing.' };
      const known = knownDevices(world);
      const before = known.get(deviceId)?.boundTo;
      const boundTo = {
        ...(before?.memberId === account.memberId && before),
        memberId: account.memberId,
        pushToken,
      };
      known.set(deviceId, { ...known.get(deviceId), deviceId, boundTo });
      return { success: true };
    }),

    LOGOUT_USER: signedIn(({ world, account, session, params }) => {
      for (const device of knownDevices(world).values()) {
        const isThisPhone =
          device.deviceId === params.text('deviceId') ||
          device.boundTo?.pushToken === params.text('prevRegId');
        if (isThisPhone && device.boundTo?.memberId === account.memberId) device.boundTo = undefined;
      }
      world.sessions.end(session);
      return { success: true };
    }),
  }),

  doors: {
    /** {pushToken}: the messages that wait for that phone, oldest first. Each is handed out once. */
    'POST /dev/pushes/collect': ({ world, params }) =>
      [...knownDevices(world).values()].flatMap(({ boundTo }) =>
        boundTo?.pushToken === params.text('pushToken') ? (boundTo.pushes?.splice(0) ?? []) : [],
      ),

    /** Every known phone or, with `account`, those that a message to that member would go to. */
    'GET /dev/devices': ({ world, params }) => {
      const all = [...knownDevices(world).values()];
      if (!params.has('account')) return all;
      const { memberId } = world.accounts.named(params.text('account'));
      return all.filter(({ boundTo }) => boundTo?.memberId === memberId);
    },
  },
};
