import { chooseFiles } from './chooseFiles';

export const pickDocuments = () => chooseFiles('application/pdf', { allowsMultiple: true });
