/*
 * Connects the masters' book to the server and sends players their forge record at login.
 */
import { defineWorld } from '#server/defineWorld';
import { forge } from './sample/forge.ts';
import { masterBook } from './sample/masterBook.ts';

export default defineWorld({
  requests: masterBook.requests,
  attributes: masterBook.attributes,
  login: { counters: (player) => forge.tell(player) },
});
