import { StyleSheet, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import type { FrostedGlass as OnPhones } from './FrostedGlass';

export const FrostedGlass: typeof OnPhones = ({ color, radius, blur = 8 }) => {
  const look = { backgroundColor: color, borderRadius: radius, backdropFilter: `blur(${blur}px)` };
  return <PlainView style={[styles.glass, look as ViewStyle]} />;
};

const styles = StyleSheet.create({ glass: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
