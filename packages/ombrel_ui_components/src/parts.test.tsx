import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderComponent } from '../gallery/renderComponent';
import { PersonAvatar } from './avatars/PersonAvatar';
import { OmbrelButton } from './buttons/OmbrelButton';
import { OmbrelNavigationBar } from './bars/OmbrelNavigationBar';
import { navItems } from './bars/OmbrelNavItem';
import { StatusToggleButton } from './buttons/StatusToggleButton';
import { OmbrelPressable } from './buttons/OmbrelPressable';
import { OmbrelImageView } from './images/OmbrelImageView';
import { OmbrelTextField } from './inputs/OmbrelTextField';
import { TermsAgreementLine } from './onboarding/TermsAgreementLine';
import { FriendRow } from './people/FriendRow';
import { UserFollowListItem } from './people/UserFollowListItem';
import { PostAuthorRow } from './posts/PostListRow';
import { OmbrelListTile } from './rows/OmbrelListTile';
import { OmbrelText } from './text/OmbrelText';
import { OnboardingTextInput } from './onboarding/OnboardingTextInput';

const nothing = () => {};
const onTap = vi.fn<(what: string) => void>();
const recordTap = (what: string) => () => onTap(what);

beforeEach(() => onTap.mockClear());

test('a button without an action is disabled and half transparent', () => {
  renderComponent(<OmbrelButton title="okay" />);
  const button = screen.getByRole('button', { name: 'okay' });
  expect(button.getAttribute('aria-disabled')).toBe('true');
  expect(getComputedStyle(button.parentElement!).opacity).toBe('0.5');
});

test('a button that only looks disabled can be tapped', () => {
  renderComponent(<OmbrelButton title="okay" opacity={0.5} onTap={recordTap('okay')} />);
  fireEvent.click(screen.getByRole('button', { name: 'okay' }));
  expect(onTap).toHaveBeenCalledWith('okay');
});

test('a tap is delayed only if there is an action for double taps', () => {
  vi.useFakeTimers();
  renderComponent(
    <>
      <OmbrelPressable label="plain" onTap={recordTap('plain')} />
      <OmbrelPressable label="post" onTap={recordTap('open')} onDoubleTap={recordTap('like')} />
    </>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'plain' }));
  expect(onTap.mock.calls).toEqual([['plain']]);

  const post = screen.getByRole('button', { name: 'post' });
  fireEvent.click(post);
  fireEvent.click(post);
  vi.runAllTimers();
  fireEvent.click(post);
  vi.runAllTimers();
  expect(onTap.mock.calls).toEqual([['plain'], ['like'], ['open']]);

  // The second tap begins in time but ends later.
  fireEvent.click(post);
  vi.advanceTimersByTime(150);
  fireEvent.mouseDown(post);
  vi.advanceTimersByTime(150);
  fireEvent.mouseUp(post);
  fireEvent.click(post);
  vi.runAllTimers();
  expect(onTap.mock.calls.at(-1)).toEqual(['like']);
  vi.useRealTimers();
});

test('a follow button ignores an accidental double tap, and works after the clock was set back', () => {
  vi.useFakeTimers({ now: Date.parse('2026-07-01T12:00:00Z') });
  renderComponent(<StatusToggleButton title="follow" isOn={false} onTap={recordTap('follow')} />);
  const button = screen.getByRole('button', { name: 'follow' });
  fireEvent.click(button);
  fireEvent.click(button);
  expect(onTap).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1000);
  vi.setSystemTime(Date.parse('2026-07-01T11:00:00Z'));
  fireEvent.click(button);
  expect(onTap).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('a row can be tapped anywhere, except on the control at its end, which has its own action', () => {
  const control = <OmbrelButton title="follow" onTap={recordTap('follow')} />;
  renderComponent(<OmbrelListTile title="ann" trailing={control} onTap={recordTap('open')} />);
  const row = screen.getByRole('button', { name: 'ann' });
  fireEvent.click(row);
  fireEvent.click(row.parentElement!);
  fireEvent.click(screen.getByRole('button', { name: 'follow' }));
  expect(onTap.mock.calls).toEqual([['open'], ['open'], ['follow']]);
});

test('the navigation bar shows each unread count on its own tab', () => {
  renderComponent(
    <OmbrelNavigationBar
      items={navItems}
      selectedItem="feed"
      onItemTap={onTap}
      onItemSwipe={nothing}
      unreadChatsCount={123}
      unreadNotificationsCount={0}
    />,
  );
  const names = screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-label'));
  expect(names).toEqual(['Home', 'Discover', 'Chat, 123 unread', 'Inbox']);
  fireEvent.click(screen.getByRole('button', { name: 'add a post' }));
  expect(onTap).toHaveBeenCalledWith('add');
});

test('in the line about the terms, only the links react to taps and the keyboard', () => {
  renderComponent(
    <TermsAgreementLine
      leadingText="Agree to "
      onTermsTap={recordTap('terms')}
      onPrivacyTap={recordTap('privacy')}
      highlightCheckbox
    />,
  );
  expect(screen.queryByRole('checkbox')).toBeNull();
  fireEvent.click(screen.getByText('Agree to &'));
  fireEvent.click(screen.getByRole('link', { name: 'Terms of Service' }));
  fireEvent.keyDown(screen.getByRole('link', { name: 'Privacy policy' }), { key: 'Enter' });
  expect(onTap.mock.calls).toEqual([['terms'], ['privacy']]);
});

test('a text field counts its characters and reports changes', () => {
  renderComponent(<OmbrelTextField hint="note" maxLength={500} maxLines={3} onChanged={onTap} />);
  fireEvent.change(screen.getByRole('textbox', { name: 'note' }), { target: { value: 'hello' } });
  expect(screen.getByText('5/500 character')).toBeTruthy();
  expect(onTap).toHaveBeenCalledWith('hello');
});

test('a read-only field that opens a picker is a button', () => {
  renderComponent(<OmbrelTextField hint="reason" value="spam" readOnly onTap={recordTap('pick')} />);
  fireEvent.click(screen.getByRole('button', { name: 'reason, spam' }));
  expect(onTap).toHaveBeenCalledWith('pick');
});

test('the phone number field opens the country list and shows an error', () => {
  const field = { label: 'Mobile number', value: '', onChanged: nothing, onCountryTap: recordTap('country') };
  renderComponent(<OnboardingTextInput {...field} inputType="phoneInput" errorText="too short" />);
  fireEvent.click(screen.getByRole('button', { name: 'country code, US, +1' }));
  expect(onTap).toHaveBeenCalledWith('country');
  expect(screen.getByRole('alert').textContent).toBe('too short');
});

test('a person without a picture has the same smiley everywhere', () => {
  const ann = { id: 'ann', username: 'ann', profileImage: '', isVerified: false };
  renderComponent(
    <>
      <PersonAvatar person={ann} />
      <UserFollowListItem user={ann} isFollowing={false} onOpen={nothing} />
      <FriendRow entry={{ id: 'ann', name: 'ann', avatarUrl: '', source: 'ombrel' }} onTap={nothing} />
      <PostAuthorRow
        post={{ author: ann, counters: { saves: 0, shares: 0, comments: 0, impressions: 0 } }}
        time=""
      />
    </>,
  );
  const faces = screen.getAllByText(/\p{Extended_Pictographic}/u).map(({ textContent }) => textContent);
  expect(faces).toHaveLength(4);
  expect(new Set(faces).size).toBe(1);
});

test('a picture that fails to load is retried once before the fallback appears', () => {
  vi.useFakeTimers();
  const source = { type: 'url', url: 'https://pictures.example/lost.webp' } as const;
  renderComponent(
    <OmbrelImageView
      source={source}
      label="soup"
      fallback={<OmbrelText variant="bold14">none</OmbrelText>}
    />,
  );
  fireEvent.error(screen.getByRole('img', { name: 'soup' }));
  expect(screen.queryByText('none')).toBeNull();
  act(() => void vi.runAllTimers());
  fireEvent.error(screen.getByRole('img', { name: 'soup' }));
  act(() => void vi.runAllTimers());
  expect(screen.queryByRole('img', { name: 'soup' })).toBeNull();
  expect(screen.getByText('none')).toBeTruthy();
  vi.useRealTimers();
});
