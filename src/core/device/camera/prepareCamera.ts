/** Starts the camera while its page is still rendering. Does nothing on phones, which are fast enough. */
export function prepareCamera() {}

/** Reads the camera permission in advance for `prepareCamera`. Does nothing on phones. */
export function loadCameraPermission() {}
