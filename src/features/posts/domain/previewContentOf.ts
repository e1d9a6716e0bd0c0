import type { ComposedPostContent } from './composedPost';
import type { PostContent } from './post';

/** The content to preview for a post that isn't published yet. */
export function previewContentOf(content: ComposedPostContent): PostContent {
  switch (content.type) {
    case 'TEXT':
      return { ...content, more: '' };
    case 'IMAGE':
      return { type: content.type, url: content.file.uri, text: content.text };
    case 'VIDEO':
      return { type: content.type, url: content.file.uri, thumbnailUrl: '', duration: 0, text: '' };
    case 'LINK': {
      const { url } = content;
      return {
        type: content.type,
        url,
        metadata: { title: '', description: '', imageUrl: '', host: '', url },
      };
    }
    case 'POLL': {
      const answers = content.answers.map(({ uri }) => ({ id: uri, imageUrl: uri, votesCount: 0 }));
      return { type: content.type, question: content.question, answers, votesTotal: 0, votedAnswer: '' };
    }
  }
}
