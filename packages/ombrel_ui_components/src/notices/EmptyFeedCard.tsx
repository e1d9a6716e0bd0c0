import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OutlinedNotice } from './OutlinedNotice';

/** Invites the user to write the first post. */
export function EmptyFeedCard({ onPost }: { onPost: () => void }) {
  const { noPostsYet, beFirstToPost, post } = useUiTexts();
  return (
    <OutlinedNotice title={noPostsYet} description={beFirstToPost} imageColor="#ECF8EB">
      <OmbrelButton title={post} onTap={onPost} />
    </OutlinedNotice>
  );
}
