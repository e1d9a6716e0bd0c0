import { StyleSheet, View } from 'react-native';

const pastels = ['#FFB4B4', '#80D079', '#80DCF0', '#6190EB', '#AE71FC'] as const;

/** Replaces a missing picture with one of five colors. The same key, such as a link, always gets the same color. */
export function KeyColourBox({ colourKey }: { colourKey: string }) {
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: colourFor(colourKey) }]} />;
}

function colourFor(key: string): string {
  let hash = 0;
  for (const letter of key) hash = (hash * 31 + letter.codePointAt(0)!) % 1_000_003;
  return pastels[hash % pastels.length]!;
}
