import { lookup } from 'node:dns';
import { BlockList, isIP, type LookupFunction } from 'node:net';

/** Everything that isn't an ordinary address of the internet, so that nobody looks into this network from outside. */
const inside = new BlockList();
for (const range of [
  '0.0.0.0/8',
  '10.0.0.0/8',
  '100.64.0.0/10',
  '127.0.0.0/8',
  '169.254.0.0/16',
  '172.16.0.0/12',
  '192.0.0.0/24',
  '192.0.2.0/24',
  '192.88.99.0/24',
  '192.168.0.0/16',
  '198.18.0.0/15',
  '198.51.100.0/24',
  '203.0.113.0/24',
  '224.0.0.0/3',
]) {
  const [start = '', bits] = range.split('/');
  inside.addSubnet(start, Number(bits), 'ipv4');
}
const ordinary = new BlockList();
ordinary.addSubnet('2000::', 3, 'ipv6');
// They lead on to addresses of the older kind, or to nobody.
for (const [start, bits] of [
  ['2001::', 23],
  ['2001:db8::', 32],
  ['2002::', 16],
  ['3fff::', 20],
] as const)
  inside.addSubnet(start, bits, 'ipv6');

export function isPublicAddress(address: string): boolean {
  if (isIP(address) === 4) return !inside.check(address, 'ipv4');
  return isIP(address) === 6 && ordinary.check(address, 'ipv6') && !inside.check(address, 'ipv6');
}

/**
 * Finds only addresses that are allowed. A connection asks for them at the moment when it is made, so a name can't lead
 * elsewhere by then than where it led when it was looked at.
 */
export const lookupOnly =
  (isAllowed: (address: string) => boolean): LookupFunction =>
  (host, options, answer) =>
    lookup(host, { ...options, all: true }, (error, found) => {
      const [first, ...others] = error ? [] : found.filter(({ address }) => isAllowed(address));
      if (!first) answer(error ?? new Error(`${host} is in a network of its own`), '');
      else if (options.all) answer(null, [first, ...others]);
      else answer(null, first.address, first.family);
    });
