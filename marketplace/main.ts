import { createMarketplace } from '.';
import { printSentCodes } from './world/codes';

printSentCodes();
void createMarketplace({ port: Number(process.env.MARKETPLACE_PORT ?? 8090) }).then(({ url }) =>
  console.log(`The marketplace listens on ${url}`),
);
