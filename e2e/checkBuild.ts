import { globSync } from 'node:fs';
import { webRoot } from '../tools/output.ts';

/** Warns if the build lacks the developer menu, because such a build ignores the feature flags that tests switch on. */
export default function checkBuild() {
  if (globSync('**/DeveloperMenuPage-*.js', { cwd: webRoot }).length === 0)
    console.warn('Some browser tests will fail: they need an app built with "npm run build -- --developer".');
}
