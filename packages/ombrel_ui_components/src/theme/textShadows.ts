/** The standard drop shadow, behind white texts on pictures. */
export const softTextShadow = {
  textShadowColor: '#00000080',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** The same shadow for icons. */
export const iconShadow = { filter: 'drop-shadow(0px 1px 3px #00000066)' };

/** A darker shadow for smaller texts, and for pictures that may be bright. */
export const strongTextShadow = {
  textShadowColor: '#000000CC',
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 4,
};
