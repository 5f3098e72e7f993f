/*
 * Registers the parts of the goods details when it is imported, and tells the types to the engine.
 * The keys are the names that the skins use, so they change together.
 */
import { registerPart } from '#engine';
import { GoodsPowerView } from './GoodsPowerView.ts';
import { SectionItem } from './SectionItem.ts';
import { SellView } from './SellView.ts';
import { ShowcaseView, SkillSignItem } from './ShowcaseView.ts';

const parts = { GoodsPowerView, SectionItem, SellView, ShowcaseView, SkillSignItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
