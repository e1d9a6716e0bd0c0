import { createContext, useContext, useState, type ReactNode } from 'react';
import type { OmbrelUiTexts } from './OmbrelUiTexts';
import { buildDefaultTheme, type OmbrelTheme } from './theme/ombrelTheme';
import { logicalScreenSize } from './theme/phoneSize';

type Log = (message: string, error?: unknown) => void;

const ThemeContext = createContext<OmbrelTheme | undefined>(undefined);
const TextsContext = createContext<OmbrelUiTexts | undefined>(undefined);
const LogContext = createContext<Log>(() => {});
const RetriesContext = createContext(0);
const ListEndContext = createContext(() => {});

type Props = {
  texts: OmbrelUiTexts;
  /** Told of what went wrong in a part without the person having to know, such as a broken picture. */
  log?: Log;
  /** Grows when the network is back: pictures and videos that could not be loaded are tried again. */
  retries?: number;
  /** Told over and over while somebody pulls a list past its last row, as iPhones allow. */
  onListEnd?: () => void;
  children: ReactNode;
};

/** Stands once around the app and gives every part its theme, its texts and the log. */
export function OmbrelUiProvider(props: Props) {
  const { texts, log = () => {}, retries = 0, onListEnd = () => {}, children } = props;
  // Text sizes stay as they are when the phone is turned or the window is resized.
  const [theme] = useState(() => buildDefaultTheme(logicalScreenSize()));
  return (
    <ThemeContext value={theme}>
      <LogContext value={log}>
        <RetriesContext value={retries}>
          <ListEndContext value={onListEnd}>
            <TextsContext value={texts}>{children}</TextsContext>
          </ListEndContext>
        </RetriesContext>
      </LogContext>
    </ThemeContext>
  );
}

export function useOmbrelTheme(): OmbrelTheme {
  return provided(useContext(ThemeContext));
}

export function useUiTexts(): OmbrelUiTexts {
  return provided(useContext(TextsContext));
}

export function useUiLog(): Log {
  return useContext(LogContext);
}

export const useUiRetries = () => useContext(RetriesContext);
export const useUiListEnd = () => useContext(ListEndContext);

function provided<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('OmbrelUiProvider is missing above this part');
  return value;
}
