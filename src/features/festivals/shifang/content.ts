/*
 * Gathers the texts, templates and settings that the pagoda adds to the game's data, in English
 * and German. Goods, pools and ways come from sample.ts and letters from notices.ts; here they are
 * assigned to the tables that hold them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { letters } from './notices.ts';
import { CHAPTER, KEY, pools, WAY, ways } from './sample.ts';

/**
 * Both languages carry the same keys, so a new text belongs in both. The braces in shifang_floor
 * take the floor number: with 2 it reads 'Floor 2'.
 */
const texts = defineTexts({
  en_us: {
    shifang_change: 'Change',
    shifang_choose: 'First choose the prize that shall stand behind one of the doors',
    shifang_doors: 'Doors',
    shifang_entry: 'Doors',
    shifang_few: 'A few keys',
    shifang_floor: 'Floor {}',
    shifang_many: 'A bunch of keys',
    shifang_opened: 'This door is open already',
    shifang_packs: 'Pagoda Keys',
    shifang_prize: 'Your prize',
    shifang_title: 'Pagoda of Doors',
  },
  de_de: {
    shifang_change: 'Ändern',
    shifang_choose: 'Wähle zuerst den Preis, der hinter einer der Türen stehen soll',
    shifang_doors: 'Türen',
    shifang_entry: 'Türen',
    shifang_few: 'Ein paar Schlüssel',
    shifang_floor: 'Stockwerk {}',
    shifang_many: 'Ein Bund Schlüssel',
    shifang_opened: 'Diese Tür steht schon offen',
    shifang_packs: 'Schlüssel',
    shifang_prize: 'Dein Preis',
    shifang_title: 'Pagode der Türen',
  },
});

/**
 * Derives the permitted text keys from the table above, so a key added there is known to the type
 * without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help texts name twelve doors and four floors in words, so they must change along with DOORS
 * and FLOORS in activities.ts. CHAPTER is used for both the bar entry and the frame, which keeps
 * the two in step. German phrases are keyed by the English wording itself, and a changed original
 * no longer matches its translation; WAY is used as a key directly to avoid that.
 */
export default defineContent({
  texts,
  templates: { itemtemp: [KEY], noticetemp: letters, previewtemp: pools },
  json: {
    output_json: ways,
    desc_json: {
      [HelpType.SHIFANG]:
        'Choose a prize: it stands behind one of the twelve doors. Behind each of the others stands something else.\nA key opens one door. Whoever opens all twelve has found the prize for certain.\nThen the stairs are free, and the prizes grow with each of the four floors.',
    },
    'desc_json@de_de': {
      [HelpType.SHIFANG]:
        'Wähle einen Preis: Er steht hinter einer der zwölf Türen. Hinter jeder anderen steht etwas anderes.\nEin Schlüssel öffnet eine Tür. Wer alle zwölf öffnet, hat den Preis sicher gefunden.\nDann ist die Treppe frei, und die Preise wachsen mit jedem der vier Stockwerke.',
    },
  },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { shifang: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { [UIConst.SHIFANG]: CHAPTER },
    },
  },
  phrases: {
    de_de: {
      Packs: 'Pakete',
      'Pagoda Key': 'Pagodenschlüssel',
      'It fits each of the twelve doors, but only once.':
        'Er passt an jede der zwölf Türen, aber nur einmal.',
      [WAY]: 'Manche Bosse lassen einen liegen, solange die Pagode der Türen offen ist, und es gibt Pakete',
      'The pagoda of doors': 'Die Pagode der Türen',
      'The doors are shut again. You were number {0} of all who looked behind them, and this is for you.':
        'Die Türen sind wieder zu. Unter allen, die dahinter geschaut haben, warst du die Nummer {0}, und das ist für dich.',
    },
  },
});
