import { OmbrelAnimation } from 'ombrel_ui_components/src/animations/OmbrelAnimation';
import { playOverlayEffect } from './overlays';

/** Lets it glitter over everything for 4 seconds, or until `isOver`. */
export const playGlitter = (isOver?: Promise<unknown>) =>
  playOverlayEffect(<OmbrelAnimation name="glitter" at="end" playsAtOnce fit="cover" />, isOver);
