/** Behind white texts on pictures. */
export const softTextShadow = {
  textShadowColor: '#00000080',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** The same for smaller ones, and where the picture may be bright. */
export const strongTextShadow = {
  textShadowColor: '#000000CC',
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 4,
};
