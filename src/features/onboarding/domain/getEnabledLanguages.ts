export { getEnabledLanguages } from '../data/languagesRepository';
