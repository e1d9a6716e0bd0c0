import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema } from 'graphql';
import { features } from '../features/features.ts';
import { addResolvers } from './addResolvers.ts';

const definition = readFileSync(join(import.meta.dirname, '../../schema.graphql'), 'utf8');

/** Shared by all back ends of a process. It is stateless: state is in the context of each request. */
export const schema = addResolvers(
  buildSchema(definition),
  features.flatMap(({ resolvers }) => Object.values(resolvers)),
);
