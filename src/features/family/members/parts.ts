/*
 * Registers the four row and view classes with the engine under their own class names, and adds
 * the same names to the engine's PartKinds type, so one object feeds both.
 */
import { registerPart } from '#engine';
import { FamilyApplyItem } from './FamilyApplyItem.ts';
import { FamilyBenefitItem } from './FamilyBenefitItem.ts';
import { FamilyMemberItem } from './FamilyMemberItem.ts';
import { FamilyUpdateNameView } from './FamilyUpdateNameView.ts';

const parts = { FamilyApplyItem, FamilyBenefitItem, FamilyMemberItem, FamilyUpdateNameView };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
