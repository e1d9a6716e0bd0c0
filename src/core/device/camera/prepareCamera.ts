/** Call this when opening a page with a camera. Not needed on phones, which are fast enough. */
export function prepareCamera() {}

/** Call this well before `prepareCamera`, which needs its result. */
export function learnCameraAccess() {}
