/*
 * Supplies the content of the rune feature: item and attribute templates, the chapter from which
 * the rune screen opens, picture paths and German phrases. Templates and pictures both come from
 * runeItems, so a new sample rune gets its picture entry without further work here. Its German
 * name has to be added by hand.
 */
import { defineContent } from '#content/define';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { UIConst } from '#core/tables/UIConst';
import { runeAttributes, runeItems } from './sample/runes.ts';
import { slotChapter } from './slots.ts';

/**
 * Each entry yields two phrases: Flame gives 'Flame Rune {}' with 'Flammenrune {}', and 'Golden
 * Flame Rune {}' with 'Goldene Flammenrune {}'. The fixed ending of 'Goldene' fits because all
 * these German names are feminine.
 */
const runes = {
  Flame: 'Flammenrune',
  Lotus: 'Lotusrune',
  Mountain: 'Bergrune',
  Blade: 'Klingenrune',
  Eye: 'Augenrune',
  Wind: 'Windrune',
  Thunder: 'Donnerrune',
  Tortoise: 'Schildkrötenrune',
  Sun: 'Sonnenrune',
  Moon: 'Mondrune',
  River: 'Flussrune',
};

/**
 * The keys are the English phrases themselves, so a changed wording there needs the same change
 * here. Both sides keep their {} for the value.
 */
const de_de = {
  ...Object.fromEntries(
    Object.entries(runes).flatMap(([name, german]) => [
      [`${name} Rune {}`, `${german} {}`],
      [`Golden ${name} Rune {}`, `Goldene ${german} {}`],
    ]),
  ),
  'Rune Chip': 'Runensplitter',
  'Hold it long enough, and your tea is ready.': 'Halte sie lange genug, und dein Tee ist fertig.',
  'It blooms where you were hurt.': 'Sie blüht, wo es dir wehtat.',
  'It was once larger. It does not mind.': 'Sie war einmal größer. Es macht ihr nichts aus.',
  'Careful. It cuts the bag, too.': 'Vorsicht. Sie schneidet auch die Tasche.',
  'It blinks when nobody looks.': 'Sie blinzelt, wenn niemand hinsieht.',
  'You never quite remember where you put it.': 'Du weißt nie genau, wo du sie hingelegt hast.',
  'It hums before a storm, and before lunch.': 'Sie summt vor dem Sturm, und vor dem Essen.',
  'Nobody has ever seen it lose its temper.': 'Niemand hat sie je ungeduldig gesehen.',
  'Warm on both sides.': 'Auf beiden Seiten warm.',
  'Tonight it is full. Tomorrow, too.': 'Heute Nacht ist sie voll. Morgen auch.',
  'Put it to your ear: frogs.': 'Halte sie ans Ohr: Frösche.',
  'Runes eat it. Enough of them make a new one.': 'Runen fressen ihn. Genug davon ergeben eine neue.',
  'Attack +{}': 'Angriff +{}',
  'HP +{}': 'Leben +{}',
  'Defence +{}': 'Abwehr +{}',
  'Pierce +{}': 'Durchschlag +{}',
  'Hit +{}': 'Treffer +{}',
  'Dodge +{}': 'Ausweichen +{}',
  'Critical +{}': 'Wucht +{}',
  'Toughness +{}': 'Zähigkeit +{}',
};

/**
 * The chapter for the rune screen is that of slot 1, taken from slotChapter so that the two can
 * not drift apart.
 */
export default defineContent({
  templates: { itemtemp: runeItems, attrtemp: runeAttributes },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.RUNE]: slotChapter(1) } } },
  // Slots and compositions show runes by the numbers of their pictures.
  pictures: Object.fromEntries(
    runeItems.map(({ tid, icon }) => [`icons/rune/${GoodsTemplate.iconId(tid)}.png`, `icons/${icon}.png`]),
  ),
  phrases: { de_de },
});
