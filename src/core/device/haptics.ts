import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

/** A light tap in the hand. Browsers have none. */
export const lightHaptic = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => undefined);
