let exitController = new AbortController();

/** Browsers rotate a page only in full screen. If the browser refuses that, the page fills the window. */
export const landscape = {
  enter(onExit: () => void) {
    exitController = new AbortController();
    const { signal } = exitController;
    void enterFullScreen().then((hasEntered) => {
      if (signal.aborted) return exitFullScreen();
      // Escape leaves full screen without a key event.
      const notifyIfExited = () => document.fullscreenElement ?? onExit();
      if (hasEntered) document.addEventListener('fullscreenchange', notifyIfExited, { signal });
    });
  },
  leave() {
    exitController.abort();
    exitFullScreen();
  },
};

async function enterFullScreen(): Promise<boolean> {
  try {
    await document.documentElement.requestFullscreen();
    await (screen.orientation as unknown as { lock(to: string): Promise<void> }).lock('landscape');
  } catch {
    // Computers can't lock their orientation, and some browsers don't support full screen.
  }
  return document.fullscreenElement !== null;
}

function exitFullScreen() {
  if (document.fullscreenElement) void document.exitFullscreen();
}
