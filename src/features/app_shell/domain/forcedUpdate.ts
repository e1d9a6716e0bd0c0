import { appInfo } from '../../../core/device/appInfo';
import { remoteConfig } from '../../../core/device/remoteConfig';
import { logError } from '../../../core/logging/logger';

/** Returns true if this version is too old to be used. False if the minimum version can't be read. */
export async function isUpdateRequired(): Promise<boolean> {
  try {
    return isVersionLower(appInfo.version, await remoteConfig.readMinAppVersion());
  } catch (error) {
    logError(error, 'reading the minimum version', { report: false });
    return false;
  }
}

/** Compares "major.minor.patch" number by number. */
export function isVersionLower(version: string, minimum: string): boolean {
  const [mine, least] = [version, minimum].map((text) => text.split('.').slice(0, 3).map(Number));
  if (!mine || !least || mine.length < 3 || least.length < 3 || [...mine, ...least].some(Number.isNaN))
    return false;
  const index = mine.findIndex((number, i) => number !== least[i]);
  return index >= 0 && mine[index]! < least[index]!;
}
