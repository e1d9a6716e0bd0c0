import { useReducedMotion } from 'react-native-reanimated';

/** Whether the person has asked their device for less motion. */
export const useLessMotion = useReducedMotion;
