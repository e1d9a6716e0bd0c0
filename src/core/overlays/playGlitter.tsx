import { OmbrelAnimation } from 'ombrel_ui_components/src/animations/OmbrelAnimation';
import { playOverlayEffect } from './overlays';

/** Plays for 4 seconds, or until `done` settles. */
export const playGlitter = (done?: Promise<unknown>) =>
  playOverlayEffect(<OmbrelAnimation name="glitter" position="end" autoPlay fit="cover" />, done);
