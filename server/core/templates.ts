import { game as sample } from '#content/load';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Templates } from '#core/tables/templates';

/** The template tables of the sample world, as the client gets them. */
export const templates = sample.world.templates as unknown as Templates;

// Rules that client and server share look templates up there. In tests both live in one process, and the client's hold.
if (!TemplateManager.allTemplateData) TemplateManager.set(templates);
