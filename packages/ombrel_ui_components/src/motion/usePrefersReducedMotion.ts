import { useReducedMotion } from 'react-native-reanimated';

/** Returns true if the user prefers reduced motion. */
export const usePrefersReducedMotion = useReducedMotion;
