export type SidewaysArrowsProps = {
  isAtStart: boolean;
  isAtEnd: boolean;
  /** Called with -1 to scroll back, and with 1 to scroll forward. */
  onStep: (direction: -1 | 1) => void;
};

/** Renders nothing: on phones, the list is swiped. */
export const HorizontalScrollArrows = (_props: SidewaysArrowsProps) => null;
