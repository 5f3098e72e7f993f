import { PopUI } from '#widgets/base/PopUI';
import './parts.ts';

/** The prestige by itself, for those who come from their sect. */
export class PrestigePopui extends PopUI {}
