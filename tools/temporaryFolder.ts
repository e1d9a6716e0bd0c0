import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** For files that nobody needs once this process has ended. */
export function temporaryFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'ombrel-'));
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  return folder;
}
