import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderComponent } from '../../gallery/renderComponent';
import { OmbrelOptionWheel } from './OmbrelOptionWheel';

test('the wheel selects an option shortly after the scrollend event, and never stops between two rows', () => {
  vi.useFakeTimers();
  vi.stubGlobal('onscrollend', null);
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(132);
  const [onTurning, onSelect] = [vi.fn(), vi.fn()];
  const options = ['1990', '1991', '1992', '1993'].map((id) => ({ id, label: id }));
  renderComponent(
    <OmbrelOptionWheel name="year" options={options} selectedId="1990" {...{ onTurning, onSelect }} />,
  );
  const rows = screen.getByRole('slider').firstElementChild!;
  const advanceTime = (time: number) => act(() => void vi.advanceTimersByTime(time));
  const scroll = (y: number) => {
    rows.scrollTop = y;
    fireEvent.scroll(rows);
  };
  scroll(50);
  advanceTime(1000);
  expect(onTurning).toHaveBeenLastCalledWith(true);
  scroll(80);
  fireEvent(rows, new Event('scrollend'));
  advanceTime(250);
  expect(onTurning).toHaveBeenLastCalledWith(false);
  expect(onSelect.mock.calls).toEqual([['1992']]);
});
