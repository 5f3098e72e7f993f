import { afterEach } from 'vitest';
import { clock } from '#engine';
import { expectApart } from './keepApart.ts';

// Files share their modules, and with them the clock. Each begins on the same Monday at noon, whatever ran before it.
clock.setDate(Date.UTC(2024, 0, 1, 4));

afterEach(expectApart);
