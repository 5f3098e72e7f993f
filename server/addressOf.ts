import type { IncomingMessage } from 'node:http';

const HERE = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];

/** Whether somebody on this machine asks. */
export const isHere = (address: string): boolean => HERE.includes(address);

/**
 * Where a request comes from. A web host on this machine that passes on what others ask names them in
 * `X-Forwarded-For`, each host at the end; from elsewhere anybody could write that.
 */
export function addressOf({ socket, headers }: Pick<IncomingMessage, 'socket' | 'headers'>): string {
  const { remoteAddress = '' } = socket;
  const named = String(headers['x-forwarded-for'] ?? '').split(',');
  return (isHere(remoteAddress) && named.at(-1)!.trim()) || remoteAddress;
}
