/*
 * Supplies the English and German texts of the soul pages together with the crystal pictures. The
 * keys are derived from the table itself and merged into TextKeys, so a text added here is known
 * to the type check without a second list.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { crystalSigns } from '../core/sample/crystals.ts';

/**
 * Both languages hold the same keys, with their placeholders in the same order, because the
 * arguments fill them by position: 40 and 100 make souls_years_of read "Soul years 40/100".
 */
const texts = defineTexts({
  en_us: {
    souls_attributes: 'Attributes',
    souls_crystals: 'Crystals',
    souls_fuse: 'Fuse',
    souls_gives_nothing: 'Nothing yet',
    souls_help: 'Rules',
    souls_keep: 'Keep',
    souls_no_crystals: 'No crystals for this soul',
    souls_pill_later: 'Not yet',
    souls_pick_one: 'Tick a crystal first',
    souls_raise: 'Raise',
    souls_raise_once: 'Once',
    souls_rules:
      'Each soul wears ten crystals, one of a kind.\n\nA full ring can be fused: its crystals melt into the soul, which keeps ten times what they gave, and all of their years.\n\nThe years of all souls together wake the next one.',
    souls_wear: 'Wear',
    souls_year_limit: 'Crystals up to {} {year|years}',
    souls_years_of: 'Soul years {}/{}',
  },
  de_de: {
    souls_attributes: 'Werte',
    souls_crystals: 'Kristalle',
    souls_fuse: 'Verschmelzen',
    souls_gives_nothing: 'Noch nichts',
    souls_help: 'Regeln',
    souls_keep: 'Behalten',
    souls_no_crystals: 'Keine Kristalle für diese Seele',
    souls_pill_later: 'Noch nicht',
    souls_pick_one: 'Wähle zuerst einen Kristall',
    souls_raise: 'Stärken',
    souls_raise_once: 'Einmal',
    souls_rules:
      'Jede Seele trägt zehn Kristalle, von jeder Art einen.\n\nEin voller Ring kann verschmelzen: Die Kristalle gehen in die Seele ein. Sie behält das Zehnfache ihrer Wirkung und alle ihre Jahre.\n\nDie Jahre aller Seelen zusammen wecken die nächste.',
    souls_wear: 'Anlegen',
    souls_year_limit: 'Kristalle bis {} {Jahr|Jahre}',
    souls_years_of: 'Seelenjahre {}/{}',
  },
});

/**
 * This merges types only and leaves nothing behind at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts, pictures: crystalSigns });
