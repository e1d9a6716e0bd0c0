/** What one can choose a circle for, in the order of the tabs. */
export const previewPodTabs = ['launch', 'addToCircles'] as const;

export type PreviewPodTab = (typeof previewPodTabs)[number];
