/**
 * Where a post is shown: in the home feed, in the full-screen viewer, in the list of a circle, profile or collection, or
 * on its own page.
 */
export type PostPlace = 'feed' | 'viewer' | 'circle' | 'profile' | 'collection' | 'page';

/** Taps in the feed and the viewer are tracked a second time, with their own event names. */
export const hasFeedEvents = (shownIn: PostPlace) => shownIn === 'feed' || shownIn === 'viewer';
