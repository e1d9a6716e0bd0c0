/** Lottie files. Each one is downloaded when it is first played. */
export const animationFiles = {
  check: () => import('../../assets/lottie/check_animation.json'),
  like: () => import('../../assets/lottie/like_animation.json'),
  glitter: () => import('../../assets/lottie/glitter_effect.json'),
  onboardingBackground: () => import('../../assets/lottie/onboarding_background.json'),
};

export type OmbrelAnimationProps = {
  name: keyof typeof animationFiles;
  /** The initial position. When this changes, the animation plays to the new position, forward or backward. */
  position?: 'start' | 'end';
  /** Also plays to `position` when the animation first appears. */
  autoPlay?: boolean;
  /** Repeats the animation endlessly, and ignores `position`. */
  loop?: boolean;
  /** Replaces the color of all lines. */
  lineColor?: string;
  /** How the animation fills a container with another aspect ratio. */
  fit?: 'contain' | 'cover';
};
