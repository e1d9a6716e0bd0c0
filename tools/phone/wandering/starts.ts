// The pages from which random walks start, each with some content.
import { postId } from '../../../backend/src/sample/posts.ts';
import type { Backend } from '../../../backend/src/server.ts';
import type { PageName } from '../../../src/core/navigation/pages.ts';

/**
 * `begin` in walk.ts opens `page` first, waits for it to settle, and only then does the taps. With
 * `taps` but no `page`, the taps happen on the first page, as for `Discover`.
 */
export interface Start {
  /** Opened on top of the first page, which is the home feed or the landing page. Without it, the walk starts there. */
  page?: PageName;
  /**
   * Runs after the phone has entered the app, with the back end of that run, so ids are looked up
   * there and not while this module loads.
   */
  params?: (backend: Backend) => object;
  /** Whether the user isn't signed in. */
  isNewcomer?: boolean;
  /** Texts or labels to tap before the walk starts, in this order. */
  taps?: string[];
}

/**
 * Call it even for the default name, as in `circle()`. The outer call fixes the name, and the
 * function it returns waits for the back end.
 */
const circle =
  (name = 'street food') =>
  ({ controls }: Backend) => ({ circleId: controls.circle(name).id });
/**
 * Hands all names to one lookup, so `chat('ann', 'ben')` asks for a single chat, just as
 * `chat('weekend plans')` does.
 */
const chat =
  (...names: string[]) =>
  ({ controls }: Backend) => ({ chatId: controls.chat(...names).id });
/**
 * Needs no back end, because `postId` works out the id from the short id alone. The inner function
 * is there to fit `params`.
 */
const post = (shortId: string) => () => ({ postId: postId(shortId) });
/**
 * Already has the form of `params`, so entries pass `ben` itself, without calling it as they do
 * with `circle` and `chat`.
 */
const ben = ({ controls }: Backend) => ({ userId: controls.person('ben').id });
const onProfile = () => ({ circleId: '' });

const pagesOfACircle: PageName[] = [
  'CircleDetails',
  'CircleSettings',
  'EditCircle',
  'EditRules',
  'CircleConfig',
  'Discord',
  'InviteToCircle',
];
/** These pages show an empty list unless the circle has roles, bans and blocked words. */
const pagesOfACircleWithRoles: PageName[] = ['CircleRoles', 'BannedUsers', 'BlacklistedWords'];
const ownPages: PageName[] = [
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
 * Opened without signing in. The walk also stores that the welcome screen was shown, which it
 * leaves out only for the start named `Welcome`.
 */
const stepsOnTheWayIn: PageName[] = [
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
 * Names each entry after its page: `each(['Birthday'], { isNewcomer: true })` gives `{ Birthday: {
 * page: 'Birthday', isNewcomer: true } }`.
 */
const each = (pages: PageName[], more: Omit<Start, 'page'> = {}) =>
  Object.fromEntries(pages.map((page): [string, Start] => [page, { page, ...more }]));

/**
 * The keys are the values allowed for `from` in a walk. A key is also part of the seed of the
 * walk's random choices, so renaming one changes which actions the same seed leads to. Later keys
 * replace equal earlier ones, so a special entry needs a name that isn't in the page lists.
 */
export const starts: Record<string, Start> = {
  Home: {},
  Discover: { taps: ['Discover'] },
  Chats: { taps: ['Chat'] },
  Welcome: { isNewcomer: true },
  ...each(stepsOnTheWayIn, { isNewcomer: true }),
  ...each(ownPages),
  ...each(pagesOfACircle, { params: circle() }),
  ...each(pagesOfACircleWithRoles, { params: circle('the lindqvist cabin') }),
  CircleReports: {
    page: 'CircleDetails',
    params: circle('the lindqvist cabin'),
    taps: ['circle settings', 'reports'],
  },
  PrivateCircle: { page: 'CircleDetails', params: circle('the lindqvist cabin') },
  CircleWithSlices: { page: 'CircleDetails', params: circle('random circle') },
  SliceEditor: { page: 'SliceEditor', params: circle('random circle') },
  DirectorElection: { page: 'DirectorElection', params: circle('night sky') },
  DirectorVote: { page: 'DirectorVote', params: circle('night sky') },
  CreateCircle: { page: 'CreateCircle', params: () => ({}) },
  Post: { page: 'Post', params: post('text000001') },
  LongPost: { page: 'Post', params: post('text000002') },
  Thread: { page: 'Post', params: post('thread0001') },
  Poll: { page: 'Post', params: post('poll000001') },
  WriteComment: { page: 'WriteComment', params: post('text000001') },
  Report: { page: 'Report', params: () => ({ entityType: 'POST', entityId: postId('text000001') }) },
  PostComposer: { page: 'PostComposer', params: onProfile },
  UploadMedia: { page: 'UploadMedia', params: onProfile },
  Collection: { page: 'PrivateProfile', taps: ['Favorites', 'soup research'] },
  Chat: { page: 'Chat', params: chat('ann', 'ben') },
  GroupChat: { page: 'Chat', params: chat('weekend plans') },
  CircleChat: { page: 'Chat', params: chat('street food') },
  GroupSettings: { page: 'Chat', params: chat('weekend plans'), taps: ['more options'] },
  AddChatMembers: { page: 'AddChatMembers', params: chat('weekend plans') },
  PublicProfile: { page: 'PublicProfile', params: ben },
  Followers: { page: 'Followers', params: ben },
  EmojiPicker: { page: 'EmojiPicker', params: () => ({ emoji: '' }) },
};
