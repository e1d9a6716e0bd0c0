export const chatTypes = ['SINGLE', 'CIRCLE', 'GROUP'] as const;
export type ChatType = (typeof chatTypes)[number];
