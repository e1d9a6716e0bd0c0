/** Creates a PDF of one page with a few lines of ASCII text. */
export function createPdf(title: string, lines: string[]): Buffer {
  // An unescaped parenthesis or backslash would alter the PDF string: "a (b)" becomes "a \(b\)".
  const escape = (text: string) => text.replace(/[\\()]/g, '\\$&');
  const text = `BT /F 28 Tf 64 740 Td (${escape(title)}) Tj /F 14 Tf 0 -20 Td 22 TL ${lines.map((line) => `T* (${escape(line)}) Tj`).join(' ')} ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let pdf = '%PDF-1.4\n';
  const entries = objects.map((object, i) => {
    // Counts characters, which equal bytes only while the text is ASCII. The first object starts
    // at 9, after the header.
    const offset = pdf.length;
    pdf += `${i + 1} 0 obj${object}endobj\n`;
    // Each entry must be exactly 20 bytes long, including the space before the line break.
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${entries.join('')}`;
  return Buffer.from(
    `${pdf}${table}trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${pdf.length}\n%%EOF\n`,
  );
}
