/** The standard drop shadow, behind white texts on pictures. */
export const softTextShadow = {
  textShadowColor: '#00000080',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** The same for icons. */
export const iconShadow = { filter: 'drop-shadow(0px 1px 3px #00000066)' };

/** For smaller texts, and where the picture may be bright. */
export const strongTextShadow = {
  textShadowColor: '#000000CC',
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 4,
};
