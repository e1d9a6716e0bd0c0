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
  const [current, required] = [version, minimum].map((text) => text.split('.').slice(0, 3).map(Number));
  if (
    !current ||
    !required ||
    current.length < 3 ||
    required.length < 3 ||
    [...current, ...required].some(Number.isNaN)
  )
    return false;
  const index = current.findIndex((number, i) => number !== required[i]);
  return index >= 0 && current[index]! < required[index]!;
}
