import { afterEach } from 'vitest';
import { game } from '#content/load';
import { TemplateManager } from '#core/data/TemplateManager';
import { clock } from '#engine';
import { playChannel } from '#server/platform/playChannel';
import { anew } from './anew.ts';
import { expectApart } from './keepApart.ts';
import { ownRows, tablesOf } from './tables.ts';

// Files share their modules, and with them the clock and the platform. Each begins on the same Monday at noon in a plain
// browser, whatever ran before it. A world without a page plays by the templates that are there: by those of no other
// game, which may have moved the hours of an event.
clock.manual = true;
anew();
ownRows(false);
clock.setDate(Date.UTC(2024, 0, 1, 4));
playChannel();
TemplateManager.set(tablesOf(game.world.templates));

afterEach(expectApart);
