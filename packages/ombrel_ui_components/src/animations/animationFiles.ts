/** Lottie files; each one loads when it is first played. */
export const animationFiles = {
  check: () => import('../../assets/lottie/check_animation.json'),
  like: () => import('../../assets/lottie/like_animation.json'),
  glitter: () => import('../../assets/lottie/glitter_effect.json'),
  onboardingBackground: () => import('../../assets/lottie/onboarding_background.json'),
};

export type OmbrelAnimationProps = {
  name: keyof typeof animationFiles;
  /** Where it stands at first; with each change it plays there, backward too. */
  at?: 'start' | 'end';
  /** Plays there also at first. */
  playsAtOnce?: boolean;
  /** Plays on and on instead. */
  loop?: boolean;
  /** Takes the place of the colour of all its lines. */
  lineColor?: string;
  /** How it fills a box of other proportions. */
  fit?: 'contain' | 'cover';
};
