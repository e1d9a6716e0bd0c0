import { lookup } from 'node:dns';
import { BlockList, isIP, type LookupFunction } from 'node:net';

/** Addresses that aren't public. Without this list, link previews could expose servers in this network. */
const privateRanges = new BlockList();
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
  privateRanges.addSubnet(start, Number(bits), 'ipv4');
}
const globalIPv6Range = new BlockList();
globalIPv6Range.addSubnet('2000::', 3, 'ipv6');
// These ranges are reserved, or lead to IPv4 addresses.
for (const [start, bits] of [
  ['2001::', 23],
  ['2001:db8::', 32],
  ['2002::', 16],
  ['3fff::', 20],
] as const)
  privateRanges.addSubnet(start, bits, 'ipv6');

export function isPublicAddress(address: string): boolean {
  if (isIP(address) === 4) return !privateRanges.check(address, 'ipv4');
  return (
    isIP(address) === 6 && globalIPv6Range.check(address, 'ipv6') && !privateRanges.check(address, 'ipv6')
  );
}

/**
 * Creates a DNS lookup that returns only allowed addresses. It is part of the connection itself, so a host name can't
 * resolve to another address between the check and the connection.
 */
export const createFilteredLookup =
  (isAllowed: (address: string) => boolean): LookupFunction =>
  (host, options, callback) =>
    lookup(host, { ...options, all: true }, (error, addresses) => {
      const [first, ...others] = error ? [] : addresses.filter(({ address }) => isAllowed(address));
      if (!first) callback(error ?? new Error(`${host} is not a public address`), '');
      else if (options.all) callback(null, [first, ...others]);
      else callback(null, first.address, first.family);
    });
