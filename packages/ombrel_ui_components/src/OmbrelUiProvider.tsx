import { createContext, useContext, useState, type ReactNode } from 'react';
import type { OmbrelUiTexts } from './OmbrelUiTexts';
import { buildDefaultTheme, type OmbrelTheme } from './theme/ombrelTheme';
import { logicalScreenSize } from './theme/phoneSize';

type Log = (message: string, error?: unknown) => void;

const ThemeContext = createContext<OmbrelTheme | undefined>(undefined);
const TextsContext = createContext<OmbrelUiTexts | undefined>(undefined);
const LogContext = createContext<Log>(() => {});
const ReloadKeyContext = createContext(0);
const ListEndContext = createContext(() => {});

type Props = {
  texts: OmbrelUiTexts;
  /** Called for errors that aren't shown to the user, such as a picture that can't be loaded. */
  log?: Log;
  /** Increased when the device is online again, so that failed pictures and videos are loaded again. */
  reloadKey?: number;
  /** Called repeatedly while the user pulls a list past its last row, which is possible on iPhones. */
  onListEnd?: () => void;
  children: ReactNode;
};

/** Wraps the whole app and provides the theme, the texts and the log to all components. */
export function OmbrelUiProvider(props: Props) {
  const { texts, log = () => {}, reloadKey = 0, onListEnd = () => {}, children } = props;
  // Computed once: text sizes don't change when the phone is rotated or the window is resized.
  const [theme] = useState(() => buildDefaultTheme(logicalScreenSize()));
  return (
    <ThemeContext value={theme}>
      <LogContext value={log}>
        <ReloadKeyContext value={reloadKey}>
          <ListEndContext value={onListEnd}>
            <TextsContext value={texts}>{children}</TextsContext>
          </ListEndContext>
        </ReloadKeyContext>
      </LogContext>
    </ThemeContext>
  );
}

export function useOmbrelTheme(): OmbrelTheme {
  return requireProvided(useContext(ThemeContext));
}

export function useUiTexts(): OmbrelUiTexts {
  return requireProvided(useContext(TextsContext));
}

export function useUiLog(): Log {
  return useContext(LogContext);
}

export const useReloadKey = () => useContext(ReloadKeyContext);
export const useOnListEnd = () => useContext(ListEndContext);

function requireProvided<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('This component needs an OmbrelUiProvider around it');
  return value;
}
