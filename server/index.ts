import { networkInterfaces } from 'node:os';
import { BRANDS } from './core/page';
import { ADDRESS, startServer } from './core/server';
import { followBrowser } from './core/zone';
import { DEMO_OTP, DEMO_PASSWORD } from './features/accounts';
import { organisation } from './organisation';

/** Shown in the list of demo accounts. */
const NOTES: Record<string, string> = {
  10010: 'one store; two channel stops without approval',
  10011: 'two stores; the next level approves stops; may not extend them',
  10012: 'a store with channels off; some reasons need no approval',
  10013: 'two stores; two requests wait for approval',
  10014: 'has not rated the app yet',
  10015: 'one store; its channel stops wait for approval',
  10016: '25 stores in the east; their requests wait for approval',
  10017: 'a store with three channels off, each for its own time',
  10018: '3 stores; an extension waits, another was approved',
  10020: '12 stores in the north; requests to approve',
  10021: '5 stores in the south; channel stops and extensions to approve',
  10022: '25 stores in the east; channel requests in every state',
  10030: '12 stores in the north',
  10031: 'four stores in the north',
  10040: 'all stores',
  10041: 'all stores',
  10050: 'all stores; may look, not request',
  10060: 'no access to requests, checklists and reports',
  10070: 'is refused: has no store',
  10071: 'is refused: has no role',
  10072: 'is refused: the store is not rolled out',
  10080: 'has to sign up first',
};

const port = Number(process.env.PORT || 8080);
const brand = process.env.BRAND || 'Brontal';

const main = async () => {
  if (!BRANDS.includes(brand)) throw new Error(`BRAND must be one of ${BRANDS.join(', ')}`);
  followBrowser();
  await startServer(port, brand);

  const networkAddresses = Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address)
    .filter((address) => ['0.0.0.0', '::', address].includes(ADDRESS));
  console.log(`Tavir is at http://localhost:${port}`);
  for (const address of networkAddresses) console.log(`  for phones: http://${address}:${port}`);
  console.log(`\nSign in with one of these and the password ${DEMO_PASSWORD}`);
  for (const { employeeCode, appRole } of organisation.people) {
    console.log(`  ${employeeCode}  ${appRole.padEnd(14)} ${NOTES[employeeCode]}`);
  }
  console.log(`Everybody was born on 12-05-1990, and one-time passwords are always ${DEMO_OTP}`);
};

main().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
