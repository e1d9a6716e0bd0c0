export type DotEnv = Readonly<Record<string, string>>;

/** Parses lines of NAME=value. Supports comments, quotes and references to names defined above. */
export function parseDotEnv(text: string): DotEnv {
  const values: Record<string, string> = {};
  for (const line of text.split(/[\r\n]+/)) {
    const [, name, raw = ''] = /^\s*(?:export\s+)?([\w.-]+)\s*=\s*(.*)$/.exec(line) ?? [];
    if (name) values[name] = readValue(raw.trim(), values);
  }
  return values;
}

function readValue(raw: string, earlierValues: DotEnv): string {
  const quoted = /^(['"])(.*?)\1/.exec(raw);
  const text = quoted?.[2] ?? raw.replace(/(^|\s+)#.*$/, '').trim();
  // As in shells, text in single quotes is taken literally.
  if (quoted?.[1] === "'") return text;
  return text.replace(/\\\$|\$\{([\w.-]+)\}|\$(\w+)/g, (match, braced?: string, bare?: string) =>
    match === '\\$' ? '$' : (earlierValues[braced ?? bare ?? ''] ?? ''),
  );
}
