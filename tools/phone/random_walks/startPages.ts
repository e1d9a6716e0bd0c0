// The pages from which random walks start, each with some content.
import { postId } from '../../../backend/src/sample/posts.ts';
import type { Backend } from '../../../backend/src/server.ts';
import type { PageName } from '../../../src/core/navigation/pages.ts';

/**
 * The walk first waits for the home feed or landing page, then opens `page` with its `params`,
 * then performs `taps`, letting the screen settle after each step. Without a `page`, `params` is
 * never called, but `taps` still run.
 */
export interface StartPage {
  /** Opened above the home feed or landing page. If undefined, the walk starts on that first page. */
  page?: PageName;
  /**
   * A function, because ids are looked up in the back end of the running session, which exists
   * only once the phone has started. The result is copied into the app's runtime.
   */
  params?: (backend: Backend) => object;
  /** Whether the user isn't signed in. */
  isSignedOut?: boolean;
  /** Texts or labels to tap before the walk starts, in this order. */
  taps?: string[];
}

/**
 * The name is fixed while the table is built, but the lookup waits until a walk opens the page.
 */
const circleParams =
  (name = 'street food') =>
  ({ controls }: Backend) => ({ circleId: controls.circle(name).id });
/**
 * Passes on one or several names: `chatParams('ann', 'ben')` looks up a chat by two names,
 * `chatParams('weekend plans')` by one.
 */
const chatParams =
  (...names: string[]) =>
  ({ controls }: Backend) => ({ chatId: controls.chat(...names).id });
/**
 * The id follows from the short id alone, so the back end isn't needed.
 */
const postParams = (shortId: string) => () => ({ postId: postId(shortId) });
const benParams = ({ controls }: Backend) => ({ userId: controls.person('ben').id });
const profileParams = () => ({ circleId: '' });

/**
 * Opened with the default circle of `circleParams`.
 */
const circlePages: PageName[] = [
  'CircleDetails',
  'CircleSettings',
  'EditCircle',
  'EditRules',
  'CircleConfig',
  'Discord',
  'InviteToCircle',
];
/** These pages show an empty list unless the circle has roles, bans and blocked words. */
const cabinPages: PageName[] = ['CircleRoles', 'BannedUsers', 'BlacklistedWords'];
/**
 * Opened without parameters by a signed-in user. A page that needs parameters has to get its own
 * entry in `startPages`.
 */
const memberPages: PageName[] = [
  'DiscoverCircles',
  'DiscoverSearch',
  'DiscoverPods',
  'PodsCategories',
  'RecentCircles',
  'NewMessage',
  'PrivateProfile',
  'EditProfile',
  'ConnectedAccounts',
  'FindFriends',
  'InviteFriends',
  'SeedHoldings',
  'SellSeeds',
  'Notifications',
  'Settings',
  'NotificationSettings',
  'PrivacySettings',
  'BlockedUsers',
  'About',
  'DeleteAccount',
  'ChooseMedia',
  'ConnectRoblox',
  'RobloxUsername',
];
/**
 * Opened while signed out, so these walks skip the check for almost empty pages and the final
 * return to the home feed.
 */
const onboardingPages: PageName[] = [
  'SignInMethods',
  'MobileNumber',
  'UsernameSignIn',
  'Permissions',
  'Birthday',
  'Gender',
  'Interests',
  'DisplayName',
  'ProfilePhoto',
  'Username',
  'FindFriendsSplash',
  'LanguageStep',
];
/**
 * For example, `['Gender']` with `{ isSignedOut: true }` becomes `{ Gender: { page: 'Gender',
 * isSignedOut: true } }`.
 */
const createStartPages = (pages: PageName[], options: Omit<StartPage, 'page'> = {}) =>
  Object.fromEntries(pages.map((page): [string, StartPage] => [page, { page, ...options }]));

/**
 * The keys are the values of `--from`, which are joined and split at commas, so a key can't
 * contain one. The key is also part of the random seed: renaming it changes the actions of its
 * walks. `Welcome` is compared by name when the storage is prepared. If a key occurs twice, the
 * later entry wins.
 */
export const startPages: Record<string, StartPage> = {
  Home: {},
  Discover: { taps: ['Discover'] },
  Chats: { taps: ['Chat'] },
  Welcome: { isSignedOut: true },
  ...createStartPages(onboardingPages, { isSignedOut: true }),
  ...createStartPages(memberPages),
  ...createStartPages(circlePages, { params: circleParams() }),
  ...createStartPages(cabinPages, { params: circleParams('the lindqvist cabin') }),
  CircleReports: {
    page: 'CircleDetails',
    params: circleParams('the lindqvist cabin'),
    taps: ['circle settings', 'reports'],
  },
  PrivateCircle: { page: 'CircleDetails', params: circleParams('the lindqvist cabin') },
  CircleWithSlices: { page: 'CircleDetails', params: circleParams('random circle') },
  SliceEditor: { page: 'SliceEditor', params: circleParams('random circle') },
  DirectorElection: { page: 'DirectorElection', params: circleParams('night sky') },
  DirectorVote: { page: 'DirectorVote', params: circleParams('night sky') },
  CreateCircle: { page: 'CreateCircle', params: () => ({}) },
  Post: { page: 'Post', params: postParams('text000001') },
  LongPost: { page: 'Post', params: postParams('text000002') },
  Thread: { page: 'Post', params: postParams('thread0001') },
  Poll: { page: 'Post', params: postParams('poll000001') },
  WriteComment: { page: 'WriteComment', params: postParams('text000001') },
  Report: { page: 'Report', params: () => ({ entityType: 'POST', entityId: postId('text000001') }) },
  PostComposer: { page: 'PostComposer', params: profileParams },
  UploadMedia: { page: 'UploadMedia', params: profileParams },
  Collection: { page: 'PrivateProfile', taps: ['Favorites', 'soup research'] },
  Chat: { page: 'Chat', params: chatParams('ann', 'ben') },
  GroupChat: { page: 'Chat', params: chatParams('weekend plans') },
  CircleChat: { page: 'Chat', params: chatParams('street food') },
  GroupSettings: { page: 'Chat', params: chatParams('weekend plans'), taps: ['more options'] },
  AddChatMembers: { page: 'AddChatMembers', params: chatParams('weekend plans') },
  PublicProfile: { page: 'PublicProfile', params: benParams },
  Followers: { page: 'Followers', params: benParams },
  EmojiPicker: { page: 'EmojiPicker', params: () => ({ emoji: '' }) },
};
