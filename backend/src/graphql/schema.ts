import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema } from 'graphql';
import { features } from '../features/features.ts';
import { answerFields } from './answerFields.ts';

const definition = readFileSync(join(import.meta.dirname, '../../schema.graphql'), 'utf8');

/** Shared by all back ends of a process. It is stateless: state is in the context of each request. */
export const schema = answerFields(
  buildSchema(definition),
  features.flatMap(({ answers }) => Object.values(answers)),
);
