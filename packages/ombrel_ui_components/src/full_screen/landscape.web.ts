let over = new AbortController();

/** A browser turns a page only when the page has the whole screen. Where it refuses, the page fills the window. */
export const landscape = {
  enter(onLeft: () => void) {
    over = new AbortController();
    const { signal } = over;
    void takeScreen().then((isTaken) => {
      if (signal.aborted) return giveBack();
      // Escape takes the screen away without a word to the page.
      const look = () => document.fullscreenElement ?? onLeft();
      if (isTaken) document.addEventListener('fullscreenchange', look, { signal });
    });
  },
  leave() {
    over.abort();
    giveBack();
  },
};

async function takeScreen(): Promise<boolean> {
  try {
    await document.documentElement.requestFullscreen();
    await (screen.orientation as unknown as { lock(to: string): Promise<void> }).lock('landscape');
  } catch {
    // Computers have no other way to hold their screen.
  }
  return document.fullscreenElement !== null;
}

function giveBack() {
  if (document.fullscreenElement) void document.exitFullscreen();
}
