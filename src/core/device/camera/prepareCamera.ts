/** For whoever opens a page with a camera. Phones are quick enough without. */
export function prepareCamera() {}

/** Long before that, so that `prepareCamera` needn't ask. */
export function learnCameraAccess() {}
