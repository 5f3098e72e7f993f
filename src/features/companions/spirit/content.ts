/*
 * Gathers the texts, sample templates, pictures and German phrases of the spirits into one content
 * definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { germanPhrases } from './phrases_de.ts';
import { kindPictures, pictures, templates } from './sample.ts';

/**
 * The braces are filled by position, so each translation must keep the order of the arguments:
 * spirit_suit_next takes the stage, then the count, then the total.
 */
const texts = defineTexts({
  en_us: {
    spirit_asleep: 'Asleep. Incense wakes it.',
    spirit_growth: 'Strength {}%',
    spirit_needs_goddess: 'Needs goddess body {} above level {}',
    spirit_suit_behind: 'All pieces of the suit must stand above it',
    spirit_suit_next: 'All pieces at stage {}: {}/{}',
    spirit_suit_sleeps: 'Once active: {}',
  },
  de_de: {
    spirit_asleep: 'Er schläft. Räucherwerk weckt ihn.',
    spirit_growth: 'Stärke {}%',
    spirit_needs_goddess: 'Göttinnenkörper {} muss über Stufe {} stehen',
    spirit_suit_behind: 'Alle Teile des Sets müssen über ihm stehen',
    spirit_suit_next: 'Alle Teile auf Etappe {}: {}/{}',
    spirit_suit_sleeps: 'Sobald aktiv: {}',
  },
});

/**
 * The keys are derived from the table above, so a new text becomes a known key without a second
 * list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates,
  pictures,
  frames: kindPictures,
  phrases: { de_de: germanPhrases },
});
