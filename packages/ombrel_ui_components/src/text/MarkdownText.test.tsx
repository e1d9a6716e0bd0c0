import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderComponent } from '../../gallery/renderComponent';
import { MarkdownText } from './MarkdownText';
// Imported beforehand, because on a busy machine the lazy import takes longer than a test waits for the text.
import './MarkdownBlocks';

test('only safe links can be tapped, and HTML is shown as text', async () => {
  const onLinkTap = vi.fn();
  const text =
    '[web](https://a.example/?a=1&amp;b=2) [HERE](report) [bad](javascript:alert(1)) <img src=x onerror=alert(1)>';
  const { container } = renderComponent(
    <MarkdownText text={text} onLinkTap={onLinkTap} ownLinks={['report']} />,
  );
  for (const link of await screen.findAllByRole('link')) fireEvent.click(link);
  expect(onLinkTap.mock.calls).toEqual([['https://a.example/?a=1&b=2'], ['report']]);
  expect(container.textContent).toBe('web HERE bad <img src=x onerror=alert(1)>');
  expect(container.querySelector('img')).toBeNull();
});

test('numbered lists start at their first number, and lists can be nested', async () => {
  const { container } = renderComponent(
    <MarkdownText text={'3. three\n   - inner **bold**\n4. four &amp; more'} />,
  );
  await screen.findByText('•');
  expect(container.textContent).toBe('3.three•inner bold4.four & more');
});

test.each(['>', '- ', '**a_'])('thousands of "%s" don’t crash the page', async (mark) => {
  renderComponent(<MarkdownText text={`${mark.repeat(20_000)}be kind`} />);
  await screen.findByText(/be kind/);
});
