const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const project = join(__dirname, '..');
const ours = join(project, 'public/LICENSES.md');
const whole = join(project, 'dist/LICENSES.md');

/** The folders of the libraries whose code is in a bundle. Both phones may come out of one run. */
const libraries = new Set();

/**
 * Writes below the licences of fonts and pictures what the libraries want told along with their code, namely those that
 * these files of a bundle belong to.
 */
exports.writeLicences = (files) => {
  for (const file of files) {
    const [library] = /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(file) ?? [];
    if (library) libraries.add(library);
  }
  /** Many have the same notice, word for word. */
  const names = new Map();
  for (const library of libraries) {
    const { name, license } = JSON.parse(readFileSync(join(library, 'package.json'), 'utf8'));
    const notices = readdirSync(library).filter((file) => /^(licen[cs]e|notice)/i.test(file));
    const texts = notices.map((file) => readFileSync(join(library, file), 'utf8').trim());
    const text = texts.join('\n\n') || `They bring no text of their own for this licence: ${license}.`;
    names.set(text, (names.get(text) ?? new Set()).add(name));
  }
  const parts = [...names].map(([text, all]) => `### ${[...all].join(', ')}\n\n${text}\n`);
  mkdirSync(dirname(whole), { recursive: true });
  writeFileSync(whole, [readFileSync(ours, 'utf8'), '## Libraries\n', ...parts].join('\n'));
};
