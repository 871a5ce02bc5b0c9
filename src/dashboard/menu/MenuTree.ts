import type { PlainRouteName, RouteParams } from '@/services/navigation/routes';
import type { GlyphName, IconName, PictureName } from '@/theme';
import type { SupportKind } from './supportHours';

/** A glyph, an image path under `IMAGE_ASSET_URL`, or one of the app's own pictures. */
type MenuIcon = { icon?: GlyphName | IconName; iconUrl?: string; picture?: PictureName };

type MenuTarget =
  | { type: 'navigate'; link: PlainRouteName; navParams?: undefined }
  | { type: 'navigate'; link: 'ZendeskSupport'; navParams: RouteParams['ZendeskSupport'] }
  | { type: 'link'; link: string }
  | { type: 'sub'; sub: MenuItem[] }
  | { type: 'publicProfile' | 'phone' | 'popup' | 'logout' };

type MenuMarks = { isVisible?: boolean; isNew?: boolean; subLabel?: string; hours?: SupportKind };

export type MenuItem = { label: string } & MenuTarget & MenuIcon & MenuMarks;

/** What the list depends on. */
export type MenuFacts = {
  isCompany: boolean;
  isTransactionTutor: boolean;
  memberId?: string;
  adminMemberId?: string;
  isAndroid: boolean;
  enableGoogleChat: boolean;
  /** Customer care's; empty until it is known. */
  phoneNumber: string;
};

export const INSIGHTS_PAGE = '/provider/insights';

export const MenuTree = { getNavigationConstantsList, getProfileOptionBasedOnProviderType };

/** The entries that this provider sees, in order. */
function getNavigationConstantsList(facts: MenuFacts): MenuItem[] {
  return visible([
    page('Insights', INSIGHTS_PAGE, { icon: 'line-chart', isVisible: !facts.isTransactionTutor }),
    getProfileOptionBasedOnProviderType(facts.isCompany),
    group('Courses', 'book-open', courses()),
    group('Promote', 'promote', promote(facts)),
    route('Refer & Earn', 'ReferStudentsandEarn', { iconUrl: '/assets/earnIcon.png', isNew: true }),
    group('Community', 'community', community(facts)),
    group('Account', 'user-verified', account(facts)),
    group('Help & Support', 'question', help(facts)),
    isActingAsAnotherMember(facts)
      ? route('Switch Back', 'SwitchBackToAdminPage', { icon: 'admin' })
      : route('Search member', 'SwitchUserPage', { icon: 'admin', isVisible: Boolean(facts.adminMemberId) }),
  ]);
}

export function isActingAsAnotherMember({ memberId, adminMemberId }: MenuFacts) {
  return Boolean(adminMemberId) && adminMemberId !== memberId;
}

function getProfileOptionBasedOnProviderType(isCompany: boolean): MenuItem {
  return group('Profile', 'profile', [
    route('Profile Information', 'ProfileInformationPage', { icon: 'user-info' }),
    page('Classes Conducted', '/branch/showCategories', { icon: 'trainer', isVisible: !isCompany }),
    page('Expertise', '/expertise/showAllTutorExpertise', {
      iconUrl: '/assets/tutorExpertiseapp.png',
      isNew: true,
      isVisible: !isCompany,
    }),
    page('Pricing', '/newProvider/branchPricingInfo', { icon: 'request-payment' }),
    page('Reviews', '/providerRecommendation/branchReviewCount', { icon: 'request-review' }),
    route('Your Ranking', 'RankingsPage', { icon: 'stand-out' }),
    route('Awards', 'Awards', { picture: 'Award', isNew: isCompany }),
    { label: 'Your Profile', type: 'publicProfile', iconUrl: '/assets/profileRound.png' },
  ]);
}

function courses(): MenuItem[] {
  return [
    page('Courses', '/course2/list', { icon: 'trainer' }),
    page('Batches', '/courseBatch/batchList', { icon: 'batch' }),
    page('Assessments', '/assessment/myAssessmentlist', { icon: 'assessment' }),
    page('Settings', '/course2/settings', { icon: 'setting' }),
    page('Courses Enrolled', '/course2/coursesEnrolled', { icon: 'course_enrolled' }),
  ];
}

function promote({ isTransactionTutor: isVisible, isAndroid }: MenuFacts): MenuItem[] {
  return [
    page('Reach out', '/reachOut/create', { iconUrl: '/assets/new-ui/reachout.png', isNew: true, isVisible }),
    page('Your Website', '/register/editPublicProfileUrl', {
      iconUrl: '/assets/brvProfileIcon.png',
      isVisible,
    }),
    page('Earn Free Coins', '/comment/myRecentQuestionPage', { icon: 'coins' }),
    page('Free Master Classes', '/course2/freeLiveClass', {
      iconUrl: '/assets/freeClassIcon.png',
      isVisible,
    }),
    page('Brivolo Badge', '/provider/promote', { iconUrl: '/assets/brvBadgeIcon.png' }),
    page('Advertise', '/course2/setUpSponsoredAd', {
      iconUrl: '/assets/advertise.png',
      isNew: true,
      isVisible: isAndroid,
    }),
  ];
}

function community({ isTransactionTutor }: MenuFacts): MenuItem[] {
  return [
    page('Updates', '/newProvider/myUpdates', { icon: 'need' }),
    page('Recent Questions', '/comment/myRecentQuestionPage', { icon: 'recent-question' }),
    page('My Answers', '/newProvider/myAnswers', { icon: 'question_bank' }),
    page('My Lessons', '/comment/listLearningTip', { icon: 'post-learning' }),
    page('Following', '/register/myFollowingInfo', { icon: 'user-verified' }),
    page('Followers', '/newProvider/myFollowers', { icon: 'group' }),
    page('Bookmarks', '/comment/bookmarkList', { icon: 'courses-bookmark' }),
    isTransactionTutor
      ? route('Partner Success', 'TutorPartnerSuccessPage', { picture: 'partner' })
      : page('Success Stories', '/success-stories', { icon: 'promote' }),
    page('Worksheets', '/worksheets', { icon: 'add-user' }),
  ];
}

function account({ isTransactionTutor }: MenuFacts): MenuItem[] {
  return [
    route('My Membership', 'MyMembershipPage', { icon: 'file-check-outline' }),
    route('Student Payments', 'StudentPaymentsView', {
      icon: 'rupee',
      isNew: true,
      isVisible: isTransactionTutor,
    }),
    page('Billing History', '/billing/history', { icon: 'billing-history' }),
    page('Coin History', '/billing/coinsHistory', { icon: 'coin-history' }),
    page('Settings', '/register/settings?_c=leftNav', { icon: 'setting' }),
    route('Manage Notifications', 'NotificationPreferencePage', { icon: 'setting' }),
    { label: 'Logout', type: 'logout', icon: 'logout' },
  ];
}

function help({ enableGoogleChat, phoneNumber }: MenuFacts): MenuItem[] {
  const officeHours = { subLabel: '9:30am to 5:30pm IST - Mon to Sat', hours: 'support' } as const;
  const chat = { label: 'Chat Support', type: 'navigate', icon: 'bubble', ...officeHours } as const;
  return [
    page('Help Documents', '/general/helpCenter', { picture: 'helpdocicon' }),
    enableGoogleChat
      ? { ...chat, link: 'GoogleChatbotSupport' }
      : { ...chat, link: 'ZendeskSupport', navParams: { showChatWindow: true } },
    {
      label: 'Phone Support',
      type: 'phone',
      picture: 'phone',
      ...officeHours,
      isVisible: phoneNumber !== '',
    },
    {
      label: 'Critical Issues Support',
      type: 'popup',
      icon: 'message1',
      subLabel: '8am to 10pm IST- All Days',
      hours: 'critical',
    },
  ];
}

function page(label: string, link: string, look: MenuIcon & MenuMarks): MenuItem {
  return { label, type: 'link', link, ...look };
}

function route(label: string, link: PlainRouteName, look: MenuIcon & MenuMarks): MenuItem {
  return { label, type: 'navigate', link, ...look };
}

function group(label: string, icon: MenuIcon['icon'], sub: MenuItem[]): MenuItem {
  return { label, type: 'sub', icon, sub: visible(sub) };
}

function visible(items: MenuItem[]) {
  return items.filter((item) => item.isVisible !== false);
}
