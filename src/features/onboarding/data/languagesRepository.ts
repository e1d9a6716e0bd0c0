import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObjects, readText, type JsonObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import type { Language } from '../domain/language';

export const getEnabledLanguages = () =>
  mapFailure(
    runGraphQLQuery(
      'query listLanguages($filter: LanguageFilter!) { listLanguages(filter: $filter) { flag nativeName tag } }',
      (data) => readObjects(data, 'listLanguages').map(parseLanguage),
      { filter: 'ENABLED' },
    ),
    failureOf('GetLanguagesFailure'),
  );

const parseLanguage = (json: JsonObject): Language => ({
  tag: readText(json, 'tag'),
  displayName: readText(json, 'nativeName'),
  flag: readText(json, 'flag'),
});
