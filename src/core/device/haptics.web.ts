export const lightHaptic = () => {};
export const mediumHaptic = () => {};
