import { PopUI } from '#widgets/base/PopUI';
import './parts.ts';

/** The emblems that a family can have. */
export class FamilyEmblemPopui extends PopUI {}
