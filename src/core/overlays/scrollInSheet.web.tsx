import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';

/** In browsers whatever scrolls gets the finger first. */
export const scrollInSheet = (props: ComponentProps<typeof ScrollView>) => <ScrollView {...props} />;
