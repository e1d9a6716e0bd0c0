export {
  Circle,
  ClipPath,
  Defs,
  ForeignObject,
  LinearGradient,
  Path,
  Stop,
  Svg,
  type CircleProps,
} from 'react-native-svg';
