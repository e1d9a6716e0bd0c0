import { readText, type JsonObject } from '../../../core/json';
import { faceFields, parseFace, type Person } from '../../../core/session/person';

/** Somebody whom a newcomer may know: by their real name rather than the one that they chose here. */
export interface SuggestedUser extends Person {
  readonly fullName: string;
}

export const suggestedUserFields = `${faceFields} fullName`;

export const parseSuggestedUser = (json: JsonObject): SuggestedUser => ({
  ...parseFace(json),
  fullName: readText(json, 'fullName'),
});
