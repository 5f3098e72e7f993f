/*
 * Gathers the data the garden needs: texts in two languages, the map, the hours, the notices for
 * its questions and the rules to read. Places come from rules.ts, which MapLeisureObiter uses too,
 * so the pavilions stand where answers are counted. The questions come from questions.ts, in
 * English as notices and in German as phrases.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { notices, phrases } from './questions.ts';
import { AREAS, GARDEN_MAP, POOL } from './rules.ts';
import { said, saidIn } from './said.ts';

/**
 * saidIn adds the shared lines by the number of the language, 0 for English and 1 for German.
 */
const texts = defineTexts({
  en_us: {
    leisure_help: 'Rules',
    leisure_leave: 'Leave',
    leisure_say: 'Say something',
    leisure_send: 'Say it',
    leisure_soon: 'The questions begin soon',
    leisure_choose: 'Go where the answer is',
    leisure_rested: 'You have rested for two hours today. More rest brings nothing until tomorrow.',
    leisure_missed: 'Time is up',
    ...saidIn(0),
  },
  de_de: {
    leisure_help: 'Regeln',
    leisure_leave: 'Gehen',
    leisure_say: 'Sag etwas',
    leisure_send: 'Sagen',
    leisure_soon: 'Gleich beginnen die Fragen',
    leisure_choose: 'Geh dorthin, wo die Antwort ist',
    leisure_rested: 'Du hast heute zwei Stunden geruht. Mehr Ruhe bringt bis morgen nichts.',
    leisure_missed: 'Die Zeit ist um',
    ...saidIn(1),
  },
});

/**
 * Adds the keys above to the known text keys; this exists for the type checker alone.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The same id names the map in leisuremap, in arenaMap and under maps.
 */
const GARDEN = 37_001;
/** A peach valley. */
const LAND = 9;
const map = arenaMap(GARDEN, GARDEN_MAP, LAND);

/**
 * PEACH_ANSWER_TIME must be a single stretch, because it is read by hoursOf, which knows no bar;
 * PEACH_DOUBLE_INCOME_TIME may have several. The help texts repeat these hours in both languages
 * and have to change with them. In the map, the spread comes first so that the entries after it
 * win, such as the exit set to undefined. A pavilion stands 70 above the centre of its area.
 */
export default defineContent({
  texts,
  templates: { leisuremap: [{ tid: 1, name: 'Peach Garden', mapid: GARDEN }], noticetemp: notices },
  config: { PEACH_ANSWER_TIME: '18:30,18:40', PEACH_DOUBLE_INCOME_TIME: '12:00,13:00|18:00,19:00' },
  maps: {
    [GARDEN]: {
      ...map,
      cx: POOL.x,
      cy: POOL.y,
      exit: undefined,
      role: { nodes: [{ paths: [POOL] }], birth: [POOL] },
      // The answers stand before these two.
      buildings: Object.values(AREAS).map(({ x, y }, index) => ({
        key: `pavilion_peach_${index + 1}.png`,
        x,
        y: y - 70,
      })),
    },
  },
  phrases: { de_de: { 'Peach Garden': 'Pfirsichgarten', ...phrases, ...Object.fromEntries(said) } },
  json: {
    desc_json: {
      [HelpType.LEISURE]:
        'Rest by the pool, and coins and insight come by themselves for two hours a day, twice as many from {12:00} to {13:00} and from {18:00} to {19:00}. At {18:30} questions are asked: go to the pavilion whose answer is right.',
    },
    'desc_json@de_de': {
      [HelpType.LEISURE]:
        'Ruh dich am Teich aus: Münzen und Einsicht kommen zwei Stunden am Tag von selbst, von {12:00} bis {13:00} und von {18:00} bis {19:00} Uhr doppelt. Um {18:30} Uhr werden Fragen gestellt: Geh zum Pavillon mit der richtigen Antwort.',
    },
  },
});
