import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { englishUiTexts } from '../../gallery/englishUiTexts';
import { OmbrelUiProvider } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { showLocalFileWhileLoading } from './localFiles';
import { OmbrelImageView } from './OmbrelImageView';

test('a loading picture whose local file was deleted shows its placeholder, and reports no error', () => {
  const log = vi.fn();
  showLocalFileWhileLoading('https://example.org/a.jpg', 'blob:deleted');
  const { container } = render(
    <OmbrelUiProvider texts={englishUiTexts} log={log}>
      <OmbrelImageView
        source={{ type: 'url', url: 'https://example.org/a.jpg' }}
        placeholder={<OmbrelText variant="regular16">loading</OmbrelText>}
      />
    </OmbrelUiProvider>,
  );
  fireEvent.error(container.querySelector('img[src="blob:deleted"]')!);
  expect(screen.getByText('loading')).toBeTruthy();
  expect(log).not.toHaveBeenCalled();
});
