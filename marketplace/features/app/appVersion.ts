import { type Feature, HttpError } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { defineTable } from '../../world/world';

/** Builds below `latest` are offered an update; builds below `oldestAllowed` must take it. */
const releases = defineTable(() => {
  const firstRelease = { latest: 1, oldestAllowed: 1, appVersion: '1.0' };
  return new Map(['ANDROID', 'IOS'].map((osType) => [osType, { ...firstRelease }]));
});

export const appVersion: Feature = {
  endpoints: handlers({
    GET_UPGRADE_DETAIL: ({ world, params }) => {
      const release = releases(world).get(params.text('osType'));
      const build = params.number('vCode');
      if (!release || build === undefined) throw new HttpError(400, 'osType and vCode are needed');
      return {
        isForceUpdate: build < release.oldestAllowed,
        isShowUpgrade: build < release.latest,
        appVersion: release.appVersion,
      };
    },
  }),

  doors: {
    /** {latest, oldestAllowed, appVersion}, for both systems unless `osType` names one. */
    'POST /dev/version': ({ world, params }) => {
      for (const [osType, release] of releases(world)) {
        if (params.has('osType') && params.text('osType') !== osType) continue;
        release.oldestAllowed = params.number('oldestAllowed', release.oldestAllowed);
        release.latest = Math.max(params.number('latest', release.latest), release.oldestAllowed);
        release.appVersion = params.text('appVersion') || String(release.latest);
      }
      return Object.fromEntries(releases(world));
    },
  },
};
