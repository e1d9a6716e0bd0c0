/** For whoever opens a page with a camera. Phones are quick enough without. */
export function prepareCamera() {}
