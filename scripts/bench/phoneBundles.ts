import { compilePhoneBundle, PHONES } from '../lib/phoneBuild';
import { kilobytes, type Measurement } from './measurement';

export const phoneBundles: Measurement = async ({ report }) => {
  for (const phone of PHONES) {
    const { code, assets } = await compilePhoneBundle(phone);
    report(`Phone bundle, ${phone}`, `${kilobytes(code)} of code, ${kilobytes(assets)} of assets`);
  }
};
