import { File } from 'expo-file-system';
import type { PickedFile } from '../files/PickedFile';

/** Systems delete copies when they need the room. Of a file that has gone iPhones would send nothing, and not say so. */
export const isFileThere = ({ source }: Pick<PickedFile, 'source'>) =>
  typeof source !== 'string' || !source.startsWith('file:') || new File(source).exists;
