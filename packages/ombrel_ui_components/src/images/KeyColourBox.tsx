import { StyleSheet, View } from 'react-native';

const pastels = ['#FFB4B4', '#80D079', '#80DCF0', '#6190EB', '#AE71FC'] as const;

/** Stands for a missing picture: always in the same of five colours for the same key, such as a link. */
export function KeyColourBox({ colourKey }: { colourKey: string }) {
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: colourFor(colourKey) }]} />;
}

function colourFor(key: string): string {
  let hash = 0;
  for (const letter of key) hash = (hash * 31 + letter.codePointAt(0)!) % 1_000_003;
  return pastels[hash % pastels.length]!;
}
