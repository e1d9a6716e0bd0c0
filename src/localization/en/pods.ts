/** Pods, and adding them to circles. */
export const translatedTexts = {
  sortPodsBy: 'sort pods by',
};

export const englishOnlyTexts = {
  launch: 'launch',
  addToCircle: 'add to circle',
  trendingPods: 'trending pods',
  discoverPods: 'discover pods',
  discoverPodsDescription:
    'use pods to add cool features to your circle and make it the best home for circle members',
  newPodTag: 'new',
  findYourCategory: 'find your category',
  podsCategories: 'pods categories',
  podsByScore: '🔥 score',
  podsByCreatedAt: '🗓 created at',
  exploreNewPods: 'explore new pods',
  podAddedToCircle: (podName: string, circleName: string) =>
    `you added ${podName} to ${circleName} successfully, now members can use the pod via your circle easily`,
  addToCircles: 'add to circles',
  chooseCircleToLaunchPod: 'choose a circle that has this pod installed to launch the pod',
  launchPod: (podName: string) => `launch ${podName}`,
  addPodToCircle: (podName: string) => `add ${podName} to circle`,
  addPodToAdminCircleHint: 'add the pod to a circle you have admin permissions in',
  unvoteAction: 'unvote',
};
