/*
 * Registers `tellVip` under `login.player` in the server's world definition.
 */
import { tellVip } from '#server/core/vip';
import { defineWorld } from '#server/defineWorld';

export default defineWorld({ login: { player: tellVip } });
