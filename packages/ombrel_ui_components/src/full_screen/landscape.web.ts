let over = new AbortController();

/** Browsers rotate a page only in full screen. If the browser refuses that, the page fills the window. */
export const landscape = {
  enter(onExit: () => void) {
    over = new AbortController();
    const { signal } = over;
    void takeScreen().then((isTaken) => {
      if (signal.aborted) return giveBack();
      // Escape leaves full screen without a key event.
      const look = () => document.fullscreenElement ?? onExit();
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
    // Computers can't lock their orientation, and some browsers don't support full screen.
  }
  return document.fullscreenElement !== null;
}

function giveBack() {
  if (document.fullscreenElement) void document.exitFullscreen();
}
