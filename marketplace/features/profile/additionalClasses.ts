import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { addCategory, answeredCategories, profileOf, topicWithId } from '../../tables';
import { relatedTo } from '../sign-up/categories';

/** The questions of an added class are sign-up's, and so are their handlers. */
export const additionalClasses: Feature = {
  endpoints: handlers({
    ADDITIONAL_CLASSES: signedIn(({ world, account }) => {
      const profile = profileOf(world, account);
      return {
        resultList: answeredCategories(profile).map(({ topicId, topicName, answers }) => ({
          topicId,
          topicName,
          experience: answers?.experience
            ? `Experience: ${answers.experience} ${answers.experience === '1' ? 'year' : 'years'}`
            : '',
        })),
        noAdditionalClasses: profile.teachesNothingElse,
      };
    }),

    NO_ADDITIONAL_CLASSES_TO_TEACH: signedIn(({ world, account }) => {
      profileOf(world, account).teachesNothingElse = true;
      return { success: true };
    }),

    SUGGESTED_TOPIC_LIST: signedIn(({ world, account }) => {
      const taught = answeredCategories(profileOf(world, account)).map(({ topicId }) => topicId);
      return { suggestedTopicsList: relatedTo(taught[0], taught.map(String)) };
    }),

    SAVE_NEW_CATEGORY: signedIn(({ world, account, params }) => {
      const ids = params.text('selectedTopicId').split(',');
      const chosen = ids.flatMap((id) => topicWithId(id) ?? []);
      if (chosen.length < ids.length) return { success: false, message: 'This class was not found.' };
      const profile = profileOf(world, account);
      const taught = answeredCategories(profile);
      if (chosen.some((topic) => taught.some(({ topicId }) => topicId === topic.topicId))) {
        return { success: false, message: 'You already teach this class.' };
      }
      // An earlier choice that was left unanswered would otherwise be asked about in this one's place.
      profile.categories = taught;
      for (const topic of chosen) addCategory(world, profile, topic);
      return { success: true };
    }),
  }),
};
