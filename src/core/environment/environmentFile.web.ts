import { Asset } from 'expo-asset';

export async function readEnvironmentFile(): Promise<string> {
  const { uri } = Asset.fromModule(require('../../../assets/app.env') as number);
  const answer = await fetch(uri);
  if (!answer.ok) throw new Error(`environment file: status ${answer.status}`);
  return answer.text();
}
