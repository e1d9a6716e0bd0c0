import { ScrollView } from 'react-native';
import type { Id } from '../../../core/paging';

export default function PostPage({ postId }: { postId: Id }) {
  return <ScrollView aria-label={postId} />;
}
