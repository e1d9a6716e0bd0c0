import type { PostContent } from '../../domain/post';

/** Returns the URLs of the pictures that a post shows before the user taps anything. */
export function picturesOfPost(content: PostContent): string[] {
  switch (content.type) {
    case 'TEXT':
      return [];
    case 'IMAGE':
      return [content.url];
    case 'VIDEO':
      return [content.thumbnailUrl];
    case 'LINK':
      return [content.metadata.imageUrl].filter(Boolean);
    case 'POLL':
      return content.answers.map(({ imageUrl }) => imageUrl).filter(Boolean);
  }
}
