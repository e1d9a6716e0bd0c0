export type SidewaysArrowsProps = {
  isAtStart: boolean;
  isAtEnd: boolean;
  /** Back or on. */
  onStep: (way: -1 | 1) => void;
};

/** Fingers need none. */
export const SidewaysArrows = (_props: SidewaysArrowsProps) => null;
