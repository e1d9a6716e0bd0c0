import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';

let isOpen = false;

/** Lets the user choose PDFs. Returns an empty list if they cancel. */
export async function pickDocuments(): Promise<readonly PickedMedia[]> {
  // Opening a second picker fails.
  if (isOpen) return [];
  isOpen = true;
  try {
    const { assets } = await getDocumentAsync({ type: 'application/pdf', multiple: true });
    return (assets ?? []).map(({ name, uri }) => ({
      name,
      type: 'application/pdf',
      size: new File(uri).size,
      source: uri,
      uri,
    }));
  } catch (error) {
    logError(error, 'choosing documents', { report: false });
    return [];
  } finally {
    isOpen = false;
  }
}
