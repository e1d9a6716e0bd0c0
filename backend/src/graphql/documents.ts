import {
  type ASTVisitor,
  type DocumentNode,
  getNamedType,
  GraphQLError,
  isObjectType,
  Kind,
  parse,
  type SelectionSetNode,
  specifiedRules,
  validate,
  type ValidationContext,
} from 'graphql';
import { schema } from './schema.ts';

const parsedDocuments = new Map<string, DocumentNode>();

/** Refuses variables of "Local" types. They would work only here: other back ends may name these types differently. */
const refuseLocalTypes = (context: ValidationContext): ASTVisitor => ({
  NamedType({ name }) {
    if (name.value.startsWith('Local'))
      context.reportError(
        new GraphQLError(
          `Write ${name.value} out in the document: other back ends may not know this type name`,
        ),
      );
  },
});

/** Parses and validates a document. The result is cached, since the app sends the same documents again and again. */
export function parseDocument(query: string): DocumentNode {
  const cached = parsedDocuments.get(query);
  if (cached) return cached;
  const document = parse(query);
  const [error] = validate(schema, document, [...specifiedRules, refuseLocalTypes]);
  if (error) throw error;
  if (parsedDocuments.size > 1000) parsedDocuments.clear();
  parsedDocuments.set(query, document);
  return document;
}

const fieldsOf = (selectionSet?: SelectionSetNode) =>
  selectionSet?.selections.filter((selection) => selection.kind === Kind.FIELD) ?? [];

/** Returns an operation's root fields and the fields directly below them: "chat" and "chat.messagesConnection". */
export function getOperationNames({ definitions }: DocumentNode, operationName?: string | null): string[] {
  const operations = definitions.filter((definition) => definition.kind === Kind.OPERATION_DEFINITION);
  const operation = operations.find(({ name }) => name?.value === operationName) ?? operations[0];
  const names = fieldsOf(operation?.selectionSet).flatMap(({ name: root, selectionSet }) => [
    root.value,
    ...fieldsOf(selectionSet).map(({ name }) => `${root.value}.${name.value}`),
  ]);
  return [...new Set(names)];
}

/** Throws if the schema has no such operation. Otherwise, a test with a typo would wait forever or count no requests. */
export function checkOperationName(name: string) {
  const [root = '', below] = name.split('.');
  const field = schema.getQueryType()!.getFields()[root] ?? schema.getMutationType()!.getFields()[root];
  const type = field && getNamedType(field.type);
  const isKnown = below === undefined ? type : isObjectType(type) && type.getFields()[below];
  if (!isKnown) throw new Error(`The schema has no operation ${name}`);
}
