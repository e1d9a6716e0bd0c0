let disabledObserver: MutationObserver | undefined;

/**
 * Keeps the focus on a button that is disabled by its own tap, for example while its request is in flight. Browsers
 * would remove the focus, so that screen readers fall silent and the Tab key starts at the top of a sheet again.
 */
globalThis.addEventListener?.('focusin', ({ target }) => {
  disabledObserver ??= new MutationObserver(([mutation]) => {
    const button = mutation!.target as HTMLButtonElement;
    if (!button.disabled) return;
    // Screen readers still get `aria-disabled`.
    button.disabled = false;
    // If the page's layout was read since the button was disabled, the browser has already removed the focus.
    if (document.activeElement === document.body) button.focus({ preventScroll: true });
  });
  disabledObserver.disconnect();
  if (target instanceof HTMLButtonElement)
    disabledObserver.observe(target, { attributeFilter: ['disabled'] });
});
