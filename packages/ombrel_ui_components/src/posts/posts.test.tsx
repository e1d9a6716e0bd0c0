import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderComponent } from '../../gallery/renderComponent';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { CommentActionSheet } from '../comments/CommentActionSheet';
import { CommentPreviewList } from '../comments/CommentPreviewList';
import { TwoAnswerPoll } from '../polls/TwoAnswerPoll';
import { OmbrelText } from '../text/OmbrelText';
import { PostActionBar } from './PostActionBar';
import { PostGridTile } from './PostGridTile';
import type { Poll, Post } from './postShapes';
import { TextPostCard } from './TextPostCard';

const onTap = vi.fn<(what: unknown) => void>();
const recordTap = (what: string) => () => onTap(what);
const click = (role: string, name: string | RegExp) => fireEvent.click(screen.getByRole(role, { name }));

beforeEach(() => onTap.mockClear());

const answers = [
  { id: 'a', imageUrl: '', votesCount: 1 },
  { id: 'b', imageUrl: '', votesCount: 2 },
];
const createPoll = (changes: Partial<Poll> = {}): Poll => ({
  question: 'Early or late?',
  answers,
  votesTotal: 3,
  votedAnswer: '',
  ...changes,
});

test('a poll accepts a vote for either answer and hides the results until then', () => {
  renderComponent(<TwoAnswerPoll poll={createPoll()} onVote={onTap} />);
  expect(screen.queryByText('33%')).toBeNull();
  click('radio', 'left answer');
  click('radio', 'right answer');
  expect(onTap.mock.calls).toEqual([['left'], ['right']]);
});

test('after a vote, a poll shows the results, and only the other answer can be tapped', () => {
  renderComponent(<TwoAnswerPoll poll={createPoll({ votedAnswer: 'a' })} onVote={onTap} />);
  expect(screen.getByRole('radio', { checked: true, name: 'left answer, 33%' })).toBeTruthy();
  click('radio', /left/);
  click('radio', /right/);
  expect(onTap.mock.calls).toEqual([['right']]);
});

test('a poll with a missing answer renders, and ignores taps on that side', () => {
  renderComponent(
    <TwoAnswerPoll poll={createPoll({ answers: answers.slice(0, 1), votedAnswer: 'a' })} onVote={onTap} />,
  );
  click('radio', 'right answer, 0%');
  expect(onTap).not.toHaveBeenCalled();
});

const post: Post = {
  id: 'post',
  author: { id: 'anna', username: 'anna', profileImage: '', isVerified: false },
  content: { type: 'TEXT', text: 'hello', more: '', color: 'blue' },
  deleted: false,
  reactions: { mine: 'dislike', likes: 3, dislikes: 5 },
  saved: true,
  counters: { saves: 1, shares: 2, comments: 4, impressions: 1500 },
};

test('a text post accepts double taps anywhere on its card, except on buttons', () => {
  const header = (
    <OmbrelText variant="regular15">
      an hour ago
      <OmbrelButton title="follow" onTap={recordTap('follow')} />
    </OmbrelText>
  );
  renderComponent(
    <TextPostCard text="hello" color="blue" header={header} onDoubleTap={recordTap('double tap')} />,
  );
  const headerText = screen.getByText('an hour ago');
  fireEvent.click(headerText);
  fireEvent.click(headerText);
  click('button', 'follow');
  click('button', 'follow');
  expect(onTap.mock.calls).toEqual([['double tap'], ['follow'], ['follow']]);
});

test('the action buttons of a post show their counts and the user’s own reactions', () => {
  const actions = {
    onLike: recordTap('like'),
    onDislike: recordTap('dislike'),
    onComments: recordTap('comments'),
    onShare: recordTap('share'),
  };
  const { rerender } = renderComponent(<PostActionBar post={post} {...actions} />);
  expect(screen.queryByRole('switch', { name: /save/ })).toBeNull();
  rerender(<PostActionBar post={post} {...actions} onSave={recordTap('save')} />);
  expect(screen.getByRole('switch', { name: 'like, -2', checked: false })).toBeTruthy();
  expect(screen.getByRole('switch', { name: 'dislike', checked: true })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Comments, 4' })).toBeTruthy();
  click('switch', 'save, 1');
  expect(onTap).toHaveBeenCalledWith('save');
});

test('while posts are being selected, every tap on a tile selects it', () => {
  const tile = {
    authorName: 'anna',
    author: { id: 'anna', profileImage: '' },
    viewsCount: 1500,
    content: null,
    onTap: recordTap('open'),
    onAuthorTap: recordTap('author'),
    onSelect: recordTap('select'),
  };
  const { rerender } = renderComponent(<PostGridTile {...tile} />);
  expect(screen.getByText('1.5K')).toBeTruthy();
  click('button', 'Post, anna');
  rerender(<PostGridTile {...tile} isSelecting isSelected />);
  expect(screen.queryAllByRole('button')).toEqual([]);
  click('checkbox', 'select: Post, anna');
  expect(onTap.mock.calls).toEqual([['open'], ['select']]);
});

const comments = ['1', '2', '3'].map((id) => ({
  id,
  author: post.author,
  text: `comment ${id}`,
  reactions: post.reactions,
  repliesCount: 0,
}));

test.each([
  [41, 0],
  [100, 2],
  [500, 3],
])('with a height of %d points, the preview shows %d comments', (availableHeight, count) => {
  renderComponent(<CommentPreviewList comments={comments} availableHeight={availableHeight} />);
  expect(screen.queryAllByText(/^comment/)).toHaveLength(count);
});

test('the action sheet of a comment contains only the available actions', () => {
  const onAction = recordTap('action');
  const requiredProps = {
    isLiked: true,
    onReply: onAction,
    onLike: onAction,
    onShare: onAction,
    onCancel: onAction,
  };
  const getButtonTitles = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
  const { rerender } = renderComponent(<CommentActionSheet {...requiredProps} />);
  expect(getButtonTitles()).toEqual(['reply', 'unlike', 'share', 'cancel']);
  rerender(
    <CommentActionSheet
      {...requiredProps}
      isLiked={false}
      onReport={onAction}
      onDelete={onAction}
      onPin={onAction}
    />,
  );
  expect(getButtonTitles()).toEqual(['report', 'reply', 'delete', 'pin', 'like', 'share', 'cancel']);
});
