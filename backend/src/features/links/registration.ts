/*
 * Offers the link preview query to the backend as one feature.
 */
import type { Feature } from '../Feature.ts';
import { links } from './links.ts';

export const linksFeature: Feature = { resolvers: { links } };
