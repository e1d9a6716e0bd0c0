const table = `
Amara Eze | +234 700 000 0108
Ben Osei | +1 202 555 0102 | +1 202 555 0182
Bruno Keller | +41 44 668 18 41
Cleo Marchetti | +1 202 555 0103
Grandma | +1 202 555 0171
Ines Duarte | +351 21 000 0142
Plumber | +1 202 555 0164
Theo Lindqvist | +46 8 5550 0119
`;

/** The address book of the browser version, by first name. Some of these people are also members. */
export const contacts = table
  .trim()
  .split('\n')
  .map((line) => line.split(' | '))
  .map(([fullName, ...phones]) => ({ fullName, phones }));
