import { globSync } from 'node:fs';
import { webRoot } from '../tools/output.ts';

/** A build without the developers' pages ignores what tests switch on. */
export default function checkBuild() {
  if (globSync('**/DeveloperMenuPage-*.js', { cwd: webRoot }).length === 0)
    console.warn('Some browser tests will fail: they need the app of "npm run build -- --developer".');
}
