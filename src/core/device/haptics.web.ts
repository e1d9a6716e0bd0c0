export const lightHaptic = () => {};
