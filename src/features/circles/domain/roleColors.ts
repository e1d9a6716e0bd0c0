/**
 * The colors of roles, by their stored names. Some are too light for text on white, or for white text on them: use the
 * darker `tone` for both.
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

/** Ignores case. Returns strawberry for unknown names and for roles without a color. */
export function roleColorByName(name: string): RoleColor {
  const normalizedName = name.trim().toLowerCase();
  const names = Object.keys(roleColors) as RoleColor[];
  return names.find((colorName) => colorName.toLowerCase() === normalizedName) ?? 'strawberry';
}

/** The text color of a role. */
export const readableRoleColor = (color: string): string => roleColors[roleColorByName(color)].tone;

/** The text color of a member's name: black unless their main role has a color. */
export const memberNameColor = (mainRoleColor: string) => readableRoleColor(mainRoleColor || 'black');
