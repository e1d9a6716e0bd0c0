import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';

/** The text of the environment file that ships with the app. */
export async function readEnvironmentFile(): Promise<string> {
  const [asset] = await Asset.loadAsync(require('../../../assets/app.env') as number);
  return new File(asset?.localUri ?? '').text();
}
