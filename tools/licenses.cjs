const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const project = join(__dirname, '..');
const ownLicenses = join(project, 'public/LICENSES.md');
const allLicenses = join(project, 'dist/LICENSES.md');

/** Folders of the libraries in the bundle. Kept between calls, because one run may bundle for both platforms. */
const libraries = new Set();

/**
 * Writes `dist/LICENSES.md`: the licenses of fonts and pictures, followed by those of all libraries in the bundle.
 * `files` are the bundled files.
 */
exports.writeLicenses = (files) => {
  for (const file of files) {
    const [library] = /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(file) ?? [];
    if (library) libraries.add(library);
  }
  /** Libraries with the same license text share one section. */
  const namesByText = new Map();
  for (const library of libraries) {
    const { name, license } = JSON.parse(readFileSync(join(library, 'package.json'), 'utf8'));
    const notices = readdirSync(library).filter((file) => /^(licen[cs]e|notice)/i.test(file));
    const texts = notices.map((file) => readFileSync(join(library, file), 'utf8').trim());
    const text = texts.join('\n\n') || `These packages contain no license text. License: ${license}.`;
    namesByText.set(text, (namesByText.get(text) ?? new Set()).add(name));
  }
  const sections = [...namesByText].map(([text, names]) => `### ${[...names].join(', ')}\n\n${text}\n`);
  mkdirSync(dirname(allLicenses), { recursive: true });
  writeFileSync(allLicenses, [readFileSync(ownLicenses, 'utf8'), '## Libraries\n', ...sections].join('\n'));
};
