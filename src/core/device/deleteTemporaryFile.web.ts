import type { deleteTemporaryFile as OnPhones } from './deleteTemporaryFile';

export const deleteTemporaryFile: typeof OnPhones = ({ uri }) => URL.revokeObjectURL(uri);
