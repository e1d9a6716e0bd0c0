const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const project = join(__dirname, '..');
const ours = join(project, 'public/LICENSES.md');
const whole = join(project, 'dist/LICENSES.md');

/** Folders of the libraries in the bundle. Kept between calls, because one run may bundle for both platforms. */
const libraries = new Set();

/**
 * Writes `dist/LICENSES.md`: the licenses of fonts and pictures, followed by those of all libraries in the bundle.
 * `files` are the bundled files.
 */
exports.writeLicences = (files) => {
  for (const file of files) {
    const [library] = /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(file) ?? [];
    if (library) libraries.add(library);
  }
  /** The names of the libraries by license text, because many share the same text. */
  const names = new Map();
  for (const library of libraries) {
    const { name, license } = JSON.parse(readFileSync(join(library, 'package.json'), 'utf8'));
    const notices = readdirSync(library).filter((file) => /^(licen[cs]e|notice)/i.test(file));
    const texts = notices.map((file) => readFileSync(join(library, file), 'utf8').trim());
    const text = texts.join('\n\n') || `These packages contain no license text. License: ${license}.`;
    names.set(text, (names.get(text) ?? new Set()).add(name));
  }
  const parts = [...names].map(([text, all]) => `### ${[...all].join(', ')}\n\n${text}\n`);
  mkdirSync(dirname(whole), { recursive: true });
  writeFileSync(whole, [readFileSync(ours, 'utf8'), '## Libraries\n', ...parts].join('\n'));
};
