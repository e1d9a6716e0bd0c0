let disabling: MutationObserver | undefined;

/**
 * Many a button is disabled by its own tap: while it works, or once it has done all it can. Browsers take the focus from it
 * then, so that screen readers fall silent and the keyboard begins at the top of a sheet again. Here it keeps the focus.
 */
globalThis.addEventListener?.('focusin', ({ target }) => {
  disabling ??= new MutationObserver(([change]) => {
    const button = change!.target as HTMLButtonElement;
    if (!button.disabled) return;
    // It still says that it can't be tapped, by `aria-disabled`.
    button.disabled = false;
    // Whoever measured the page meanwhile made the browser take the focus already.
    if (document.activeElement === document.body) button.focus({ preventScroll: true });
  });
  disabling.disconnect();
  if (target instanceof HTMLButtonElement) disabling.observe(target, { attributeFilter: ['disabled'] });
});
