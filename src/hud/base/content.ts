/*
 * Supplies the English and German texts for the plaques and the ways to grow stronger, along with
 * the frame names computed in `families.ts`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { plaqueFrames } from './families.ts';

const texts = defineTexts({
  en_us: {
    plaque_days: '{}d {}h',
    plaque_hours: '{}h {}m',
    plaque_minutes: '{}m {}s',
    way_companions: 'Companions',
    way_forge: 'Forge',
    way_gear: 'Gear',
    way_prepare: 'Grow Stronger',
    way_skills: 'Skills',
  },
  de_de: {
    plaque_days: '{}T {}h',
    plaque_hours: '{}h {}m',
    plaque_minutes: '{}m {}s',
    way_companions: 'Gefährten',
    way_forge: 'Schmiede',
    way_gear: 'Ausrüstung',
    way_prepare: 'Stärker werden',
    way_skills: 'Künste',
  },
});

/**
 * Derives the keys from the table, so a text added there needs no second declaration here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ frames: plaqueFrames, texts });
