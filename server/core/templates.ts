import { game as sample } from '#content/load';
import type { Templates } from '#core/tables/templates';

/** The template tables of the sample world, as the client gets them. */
export const templates = sample.world.templates as unknown as Templates;
