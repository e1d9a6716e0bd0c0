/*
 * Fetches the text of the bundled environment file in browsers, where the asset has an address.
 */
import { Asset } from 'expo-asset';

export async function readEnvironmentFile(): Promise<string> {
  const { uri } = Asset.fromModule(require('../../../assets/app.env') as number);
  const response = await fetch(uri);
  // `fetch` also resolves for statuses like 404, and the error page would then be parsed as
  // settings.
  if (!response.ok) throw new Error(`environment file: status ${response.status}`);
  return response.text();
}
