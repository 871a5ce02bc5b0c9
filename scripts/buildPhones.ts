import { exportPhoneBundle, PHONES, tryGeneratingNativeProjects } from './lib/phoneBuild';

/** Proves that both phone bundles build and both native projects generate. It leaves no file behind. */
export async function main() {
  for (const phone of PHONES) {
    const { code } = await exportPhoneBundle(phone);
    console.log(`Built the ${phone} bundle: ${Math.round(code / 1000)} kB of code.`);
  }
  await tryGeneratingNativeProjects();
  console.log('Generated the native projects.');
}
