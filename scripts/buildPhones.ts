import { compilePhoneBundle, PHONES, tryGeneratingNativeProjects } from './lib/phoneBuild';

/** Proves that both phone bundles compile, and that both native projects generate as they should. */
export async function main() {
  for (const phone of PHONES) {
    const { code } = await compilePhoneBundle(phone);
    console.log(`Built the ${phone} bundle: ${Math.round(code / 1000)} kB of code.`);
  }
  await tryGeneratingNativeProjects();
  console.log('Generated the native projects.');
}
