import type { ServerRecord } from '../records.ts';

export const CLOSED = 2;

/** The picture that says how a server stands. */
export function serverMark({ s, isNewArea }: ServerRecord): string {
  if (s === CLOSED) return 'selectserver_json.close_server_png';
  return isNewArea ? 'selectserver_json.new_server_png' : 'selectserver_json.hot_server_png';
}
