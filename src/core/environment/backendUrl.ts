import { debugSettings } from './debugSettings';
import { productionUrl, stagingUrl } from './hosts';

/** The back end that the app talks to now. */
export const backendUrl = () => (debugSettings.value.environment === 'staging' ? stagingUrl : productionUrl);
