import type { dropFile as OnPhones } from './dropFile';

export const dropFile: typeof OnPhones = ({ uri }) => URL.revokeObjectURL(uri);
