/** The GIF service's GIFs with their search terms. Each name is also a category. `tools/samples` draws the GIFs. */
export const gifWords = {
  cat: 'cat kitten pet animal cute',
  yes: 'yes okay agree nod sure',
  no: 'no nope never shake',
  hello: 'hello hi hey welcome wave',
  wow: 'wow amazing surprise what',
  party: 'party happy birthday celebrate balloons',
  music: 'music dance song record',
  travel: 'travel train night journey late',
  summer: 'summer holiday sea boat harbour',
};

export type GifName = keyof typeof gifWords;
