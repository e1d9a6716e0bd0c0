import { type DocumentNode, Kind, type OperationDefinitionNode, parse, validate } from 'graphql';
import { schema } from './schema.ts';

const known = new Map<string, DocumentNode>();

/** Reads and checks a document once: the app sends the same ones again and again. */
export function readDocument(query: string): DocumentNode {
  const before = known.get(query);
  if (before) return before;
  const document = parse(query);
  const [error] = validate(schema, document);
  if (error) throw error;
  if (known.size > 1000) known.clear();
  known.set(query, document);
  return document;
}

/** What an operation goes by: its own name and its root fields. */
export function namesIn({ definitions }: DocumentNode, operationName?: string | null): string[] {
  const operations = definitions.filter(
    (definition): definition is OperationDefinitionNode => definition.kind === Kind.OPERATION_DEFINITION,
  );
  const operation = operations.find(({ name }) => name?.value === operationName) ?? operations[0];
  const fields = operation?.selectionSet.selections.filter((selection) => selection.kind === Kind.FIELD);
  return [...new Set([operation, ...(fields ?? [])].flatMap((node) => node?.name?.value ?? []))];
}
