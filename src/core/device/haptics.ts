import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

/** Short vibrations. On phones only. */
export const lightHaptic = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => undefined);
export const mediumHaptic = () => void impactAsync(ImpactFeedbackStyle.Medium).catch(() => undefined);
