import { getEnabledLanguages } from '../data/languagesRepository';

export const loadLanguages = () => getEnabledLanguages();
