import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import type { PlayerMsg } from '#test/startGame';
