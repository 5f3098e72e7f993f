import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld } from '#server/defineWorld';
import { feastWorld } from './feastWorld.ts';
import { snowWorld } from './snowWorld.ts';

export default defineWorld(joinWorlds(snowWorld, feastWorld));
