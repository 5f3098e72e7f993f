/*
 * Joins the snowman's server side with feastWorld into one world for export.
 */
import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld } from '#server/defineWorld';
import { feastWorld } from './sample/feast.ts';
import { snowWorld } from './sample/snow.ts';

export default defineWorld(joinWorlds(snowWorld, feastWorld));
