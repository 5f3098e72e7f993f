/*
 * Uses the base row unchanged, under its own class name.
 */
import { WorthBagRow } from '#activities/WorthBagRow';

export class WorkFunnySItem extends WorthBagRow {}
