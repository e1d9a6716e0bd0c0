import { fileExists } from '../device/fileExists';
import { isTooBig, maxFileSize, type PickedFile } from '../files/PickedFile';
import { failed, success, type Result } from '../result';
import { GraphQLFailure } from './GraphQLFailure';
import type { UploadFile } from './protocol';

/** A file to upload, as a value in the variables of a request. */
export class Upload {
  readonly file: PickedFile;
  readonly limit: number;

  constructor(file: PickedFile, limit = maxFileSize) {
    this.file = file;
    this.limit = limit;
  }
}

export type Variables = Readonly<Record<string, unknown>>;

interface PreparedVariables {
  variables: Record<string, unknown>;
  files?: Record<string, UploadFile>;
}

/** Moves the files out of the variables, as the multipart format for GraphQL uploads requires. */
export function prepareGraphQLVariables(variables: Variables): Result<GraphQLFailure, PreparedVariables> {
  const files: Record<string, UploadFile> = {};

  function prepare(value: unknown, path: string): Result<GraphQLFailure, unknown> {
    if (value instanceof Upload) {
      if (isTooBig(value.file, value.limit)) return failed(new GraphQLFailure('fileSizeTooBig'));
      if (!fileExists(value.file))
        return failed(new GraphQLFailure('variablePreparationError', 'no such file'));
      const { name, type, source } = value.file;
      files[path] = { name, type: type || 'application/octet-stream', source };
      return success(null);
    }
    if (Array.isArray(value)) {
      const items = value.map((item, i) => prepare(item, `${path}.${i}`));
      const failures = items.flatMap((item) => ('failure' in item ? [item.failure] : []));
      if (failures.length > 0) return failed(new GraphQLFailure('variablePreparationError', failures));
      return success(items.map((item) => ('value' in item ? item.value : null)));
    }
    if (typeof value !== 'object' || value === null) return success(value);
    const entries: Record<string, unknown> = {};
    for (const [key, entry] of Object.entries(value)) {
      const prepared = prepare(entry, `${path}.${key}`);
      if ('failure' in prepared) return prepared;
      entries[key] = prepared.value;
    }
    return success(entries);
  }

  const prepared = prepare(variables, 'variables');
  if ('failure' in prepared) return prepared;
  return success({
    variables: prepared.value as Record<string, unknown>,
    files: Object.keys(files).length > 0 ? files : undefined,
  });
}
