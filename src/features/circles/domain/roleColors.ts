/**
 * The colours that a role can have, by the names under which they are stored. Letters in the lighter ones could hardly be
 * read on white, nor white ones on them: for both there is a deeper tone.
 */
export const roleColors = {
  none: { color: 'transparent', tone: '#000000' },
  stone: { color: '#4993B3', tone: '#3D7B96' },
  teal: { color: '#2AA3A3', tone: '#218181' },
  persianGreen: { color: '#2AA38D', tone: '#228271' },
  mantis: { color: '#78B363', tone: '#557F46' },
  indigo: { color: '#5034FF', tone: '#5034FF' },
  purple: { color: '#5A24B3', tone: '#5A24B3' },
  cobalt: { color: '#1453B3', tone: '#1453B3' },
  navy: { color: '#2B3F6C', tone: '#2B3F6C' },
  ruby: { color: '#B3243E', tone: '#B3243E' },
  blush: { color: '#CC4A62', tone: '#C6485F' },
  brown: { color: '#B34724', tone: '#B34724' },
  granola: { color: '#B3921F', tone: '#8C7218' },
  watermelon: { color: '#FF5D7B', tone: '#C74960' },
  strawberry: { color: '#FF3459', tone: '#DB2D4D' },
  tiger: { color: '#FF6534', tone: '#C44E28' },
  banana: { color: '#E8C23E', tone: '#897225' },
  black: { color: '#000000', tone: '#000000' },
} as const;

export type RoleColor = keyof typeof roleColors;

/** Upper and lower case count alike. What isn't in the palette is strawberry, and so is a role without a colour. */
export function roleColorByName(name: string): RoleColor {
  const wanted = name.trim().toLowerCase();
  const names = Object.keys(roleColors) as RoleColor[];
  return names.find((each) => each.toLowerCase() === wanted) ?? 'strawberry';
}

/** How a role is written. */
export const roleTone = (color: string): string => roleColors[roleColorByName(color)].tone;

/** How the name of a member is written: black unless their main role has a colour. */
export const memberTone = (mainRoleColor: string) => roleTone(mainRoleColor || 'black');
