import { View } from 'react-native';
import type { PostList } from '../domain/PostList';

export default function PostViewer({ posts, mode }: { posts: PostList; mode: 'watch' | 'details' }) {
  return <View aria-label={`${mode} ${posts.place.value.index}`} />;
}
