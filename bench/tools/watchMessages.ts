declare global {
  interface Window {
    tappedAt: number;
    /** When a message, or another row, was painted, in milliseconds that all pages share. */
    paintedAt: (text: string, rows?: string) => Promise<number>;
  }
}

/** Runs in the page, and lets it tell when a message was tapped for and painted. */
export function watchMessages() {
  const now = () => performance.timeOrigin + performance.now();
  document.addEventListener('click', () => (window.tappedAt = now()), true);
  window.paintedAt = (text, selector = '[role=article]') =>
    new Promise((resolve) => {
      const look = () => {
        const rows = [...document.querySelectorAll(selector)];
        if (!rows.some((row) => row.textContent.includes(text))) return;
        watcher.disconnect();
        // The frame that shows it ends after this callback.
        requestAnimationFrame(() => setTimeout(() => resolve(now())));
      };
      const watcher = new MutationObserver(look);
      watcher.observe(document, { childList: true, subtree: true, characterData: true });
      look();
    });
}
