import { File } from 'expo-file-system';
import type { PickedFile } from '../files/PickedFile';

/** False if the system has deleted a copy to free up space. iPhones would then upload nothing, without an error. */
export const fileExists = ({ source }: Pick<PickedFile, 'source'>) =>
  typeof source !== 'string' || !source.startsWith('file:') || new File(source).exists;
