import { PopUI } from '#widgets/base/PopUI';
import './parts.ts';

/** A new name for the family. */
export class FamilyRenamePopui extends PopUI {}
