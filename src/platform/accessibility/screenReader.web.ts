import { record } from '../pretend/phoneState';

export const announce = (text: string) => record('announced', text);
