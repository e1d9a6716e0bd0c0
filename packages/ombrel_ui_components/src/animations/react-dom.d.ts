declare module 'react-dom' {
  /** Renders the changes at once, including their effects. */
  export function flushSync(change: () => void): void;
}
