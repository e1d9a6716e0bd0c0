import type { ReactNode } from 'react';
import { View } from 'react-native';

/** The soft colors behind a chat. */
export function PastelGradientBackground({ children }: { children: ReactNode }) {
  return <View style={pastel}>{children}</View>;
}

const pastel = {
  flex: 1,
  backgroundImage: 'linear-gradient(to right, #FFD4734D, #FF9A744C, #E682FF4C, #819DFF4D, #74D5FF4C)',
} as const;
