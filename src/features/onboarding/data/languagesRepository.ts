import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { asObject, readList, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import type { Language } from '../domain/language';

export const getEnabledLanguages = () =>
  mapFailure(
    runGraphQLQuery(
      'query listLanguages($filter: LanguageFilter!) { listLanguages(filter: $filter) { flag nativeName tag } }',
      (data) => readList(data, 'listLanguages').map((item) => parseLanguage(asObject(item))),
      { filter: 'ENABLED' },
    ),
    failureOf('GetLanguagesFailure'),
  );

const parseLanguage = (json: ReturnType<typeof asObject>): Language => ({
  tag: readText(json, 'tag'),
  displayName: readText(json, 'nativeName'),
  flag: readText(json, 'flag'),
});
