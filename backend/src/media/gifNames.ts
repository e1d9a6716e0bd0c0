/** What the GIF service has, and the words by which it is found. The first of them names a category. `tools/samples` draws it. */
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
