import { afterEach } from 'vitest';
import { clock } from '#engine';
import { playChannel } from '#server/platform/playChannel';
import { expectApart } from './keepApart.ts';

// Files share their modules, and with them the clock and the platform. Each begins on the same Monday at noon in a plain
// browser, whatever ran before it.
clock.setDate(Date.UTC(2024, 0, 1, 4));
playChannel();

afterEach(expectApart);
