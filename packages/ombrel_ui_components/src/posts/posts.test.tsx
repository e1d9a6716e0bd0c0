import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderPart } from '../../gallery/renderPart';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { CommentActionSheet } from '../comments/CommentActionSheet';
import { CommentPreviewList } from '../comments/CommentPreviewList';
import { TwoAnswerPoll } from '../polls/TwoAnswerPoll';
import { OmbrelText } from '../text/OmbrelText';
import { PostActionBar } from './PostActionBar';
import { PostGridTile } from './PostGridTile';
import type { Poll, Post } from './postShapes';
import { TextPostCard } from './TextPostCard';

const taps = vi.fn<(what: unknown) => void>();
const tell = (what: string) => () => taps(what);
const click = (role: string, name: string | RegExp) => fireEvent.click(screen.getByRole(role, { name }));

beforeEach(() => taps.mockClear());

const answers = [
  { id: 'a', imageUrl: '', votesCount: 1 },
  { id: 'b', imageUrl: '', votesCount: 2 },
];
const aPoll = (changes: Partial<Poll> = {}): Poll => ({
  question: 'Early or late?',
  answers,
  votesTotal: 3,
  votedAnswer: '',
  ...changes,
});

test('a poll accepts a vote for either answer and hides the results until then', () => {
  renderPart(<TwoAnswerPoll poll={aPoll()} onVote={taps} />);
  expect(screen.queryByText('33%')).toBeNull();
  click('radio', 'left answer');
  click('radio', 'right answer');
  expect(taps.mock.calls).toEqual([['left'], ['right']]);
});

test('after a vote, a poll shows the results, and only the other answer can be tapped', () => {
  renderPart(<TwoAnswerPoll poll={aPoll({ votedAnswer: 'a' })} onVote={taps} />);
  expect(screen.getByRole('radio', { checked: true, name: 'left answer, 33%' })).toBeTruthy();
  click('radio', /left/);
  click('radio', /right/);
  expect(taps.mock.calls).toEqual([['right']]);
});

test('a poll with a missing answer renders, and ignores taps on that side', () => {
  renderPart(
    <TwoAnswerPoll poll={aPoll({ answers: answers.slice(0, 1), votedAnswer: 'a' })} onVote={taps} />,
  );
  click('radio', 'right answer, 0%');
  expect(taps).not.toHaveBeenCalled();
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
      <OmbrelButton title="follow" onTap={tell('follow')} />
    </OmbrelText>
  );
  renderPart(<TextPostCard text="hello" color="blue" header={header} onDoubleTap={tell('double tap')} />);
  const beside = screen.getByText('an hour ago');
  fireEvent.click(beside);
  fireEvent.click(beside);
  click('button', 'follow');
  click('button', 'follow');
  expect(taps.mock.calls).toEqual([['double tap'], ['follow'], ['follow']]);
});

test('the action buttons of a post show their counts and the user’s own reactions', () => {
  const actions = {
    onLike: tell('like'),
    onDislike: tell('dislike'),
    onComments: tell('comments'),
    onShare: tell('share'),
  };
  const { rerender } = renderPart(<PostActionBar post={post} {...actions} />);
  expect(screen.queryByRole('switch', { name: /save/ })).toBeNull();
  rerender(<PostActionBar post={post} {...actions} onSave={tell('save')} />);
  expect(screen.getByRole('switch', { name: 'like, -2', checked: false })).toBeTruthy();
  expect(screen.getByRole('switch', { name: 'dislike', checked: true })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Comments, 4' })).toBeTruthy();
  click('switch', 'save, 1');
  expect(taps).toHaveBeenCalledWith('save');
});

test('while posts are being selected, every tap on a tile selects it', () => {
  const tile = {
    authorName: 'anna',
    author: { id: 'anna', profileImage: '' },
    viewsCount: 1500,
    content: null,
    onTap: tell('open'),
    onAuthorTap: tell('author'),
    onSelect: tell('select'),
  };
  const { rerender } = renderPart(<PostGridTile {...tile} />);
  expect(screen.getByText('1.5K')).toBeTruthy();
  click('button', 'Post, anna');
  rerender(<PostGridTile {...tile} isSelecting isSelected />);
  expect(screen.queryAllByRole('button')).toEqual([]);
  click('checkbox', 'select: Post, anna');
  expect(taps.mock.calls).toEqual([['open'], ['select']]);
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
  renderPart(<CommentPreviewList comments={comments} availableHeight={availableHeight} />);
  expect(screen.queryAllByText(/^comment/)).toHaveLength(count);
});

test('the action sheet of a comment contains only the available actions', () => {
  const act = tell('action');
  const always = { isLiked: true, onReply: act, onLike: act, onShare: act, onCancel: act };
  const offered = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
  const { rerender } = renderPart(<CommentActionSheet {...always} />);
  expect(offered()).toEqual(['reply', 'unlike', 'share', 'cancel']);
  rerender(<CommentActionSheet {...always} isLiked={false} onReport={act} onDelete={act} onPin={act} />);
  expect(offered()).toEqual(['report', 'reply', 'delete', 'pin', 'like', 'share', 'cancel']);
});
