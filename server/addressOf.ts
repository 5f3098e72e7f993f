import type { IncomingMessage } from 'node:http';

const HERE = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];
/** Of an IPv6 address. The first half names the network, and so many of them the site to which that belongs. */
const GROUPS = 8;
const SITE = 3;

/** Whether somebody on this machine asks. */
export const isHere = (address: string): boolean => HERE.includes(address);

/** Where an address as `addressOf` has it belongs to: one line can have hundreds of networks of IPv6. */
export const siteOf = (address: string): string => address.split(':').slice(0, SITE).join(':');

/**
 * Where a request comes from. A web host on this machine that passes on what others ask names them in
 * `X-Forwarded-For`, each host at the end; from elsewhere anybody could write that.
 */
export function addressOf({ socket, headers }: Pick<IncomingMessage, 'socket' | 'headers'>): string {
  const { remoteAddress = '' } = socket;
  const named = String(headers['x-forwarded-for'] ?? '').split(',');
  return networkOf((isHere(remoteAddress) && named.at(-1)!.trim()) || remoteAddress);
}

/**
 * Whoever has one address of IPv6 has a whole network of them, which counts as one. To those of IPv4 some web hosts add a
 * port.
 */
function networkOf(address: string): string {
  const [short] = /\d+(?:\.\d+){3}/.exec(address) ?? [];
  if (short || isHere(address)) return short ?? address;
  const [head, tail = []] = address.split('::').map((part) => part.split(':'));
  const between = Array.from({ length: Math.max(0, GROUPS - head.length - tail.length) }, () => '0');
  return [...head, ...between, ...tail].slice(0, GROUPS / 2).join(':');
}
