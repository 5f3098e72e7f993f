/*
 * Supplies the texts of the card and the sample templates for its grades. The goods of each grade
 * are built in a loop under the keys that the preview popup asks for. The daily amount comes from
 * one function for both tables, so the preview and the most shown on an item agree.
 */
import { defineContent, defineTexts, grades, type KeysOf } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { TEN_GRADES, tenPreview } from './card.ts';

const texts = defineTexts({
  en_us: {
    ten_tab: 'Ten gifts',
    ten_left: 'Lasts {}',
    ten_daily: 'Every day',
    ten_once: 'With the grade',
    ten_next: 'Next grade',
    ten_today: 'Left today',
    ten_with_card: 'Every day, for whoever holds the card',
  },
  de_de: {
    ten_tab: 'Zehn Gaben',
    ten_left: 'Noch {}',
    ten_daily: 'Jeden Tag',
    ten_once: 'Mit dem Grad',
    ten_next: 'Nächster Grad',
    ten_today: 'Heute noch',
    ten_with_card: 'Jeden Tag, solange du die Karte hast',
  },
});

/**
 * Adds the keys to the known ones, so that looking up these texts passes the type check.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;

const daily = (grade: number) => grade + 1;
const previewtemp: Record<string, string> = {};
for (let grade = 1; grade <= TEN_GRADES; grade++) {
  const places = [ENCHANT_STONE, TID_GOODS_2, EUQIP_EVO, TID_STAR_1];
  // Grade 2 gives four goods of 3 each under `1227_2_1`, and 600 jade under `1227_2_2`.
  previewtemp[tenPreview(grade, 1)] = places.map((tid) => `${tid},${daily(grade)}`).join('|');
  previewtemp[tenPreview(grade, 2)] = `${TID_JADE_ID},${300 * grade}`;
}

export default defineContent({
  texts,
  templates: {
    previewtemp,
    upgradetemp: grades(MasterType.TEN_PRIVILEGE_CARD, 1, TEN_GRADES, (grade) => ({
      p2: grade,
      p3: daily(grade),
    })),
  },
});
