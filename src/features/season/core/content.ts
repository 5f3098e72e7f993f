/*
 * Supplies the texts, goods and German phrases that seasons need. `steps` turns a list of needs
 * into an object whose keys count from 1, because `dueQuests` looks up the number of claimed steps
 * plus one. Both quest texts must be there, since `questTable` gives nothing when either is
 * missing.
 */
import { defineContent } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { CLAW, COIN } from './goods.ts';
import { Quest } from './quests.ts';
import { Way } from './tabs.ts';

/** Quests of the war order, and what each of their steps asks for and brings. */
const steps = (skipType: number, needs: readonly number[], score: number) =>
  Object.fromEntries(
    needs.map((process, index) => [index + 1, { process, skipType, score: score + 10 * index }]),
  );

/**
 * Both goods share this entry, and its one way leads to the season's boss frame.
 */
const fromSeason = { desc: 'Seasons', way: [{ name: 'Season', frame: UIConst.SEASON_BOSS }] };

/**
 * The score rises by 10 with each step: the climb quest brings 40 points for level 1 and 130 for
 * its tenth step, level 80. The keys under `de_de` repeat the English texts letter for letter, so
 * a changed text needs its key changed too.
 */
export default defineContent({
  config: {
    SEASON_WAR_ORDER_QUEST_1: JSON.stringify({
      [Quest.CLIMB]: steps(Way.COPY, [1, 3, 6, 10, 15, 20, 30, 40, 60, 80], 40),
      [Quest.BOSSES]: steps(way.anyBoss, [5, 15, 30, 60, 100, 150, 220, 300, 400, 500], 40),
    }),
    SEASON_WAR_ORDER_QUEST_2: JSON.stringify({
      [Quest.DAYS]: steps(Way.SEALS, [1, 2, 3, 5, 7, 10, 13, 16, 20, 24], 50),
    }),
  },
  templates: {
    itemtemp: [
      {
        tid: COIN,
        name: 'Season Coin',
        icon: 'coins',
        qua: 4,
        desc: 'Each beast of the sky has its face on one side. On the other it is asleep.',
        outsrc: 'Won in seasons',
      },
      {
        tid: CLAW,
        name: 'Sky Claw',
        icon: 'dragon-claw',
        qua: 5,
        desc: 'Sharp at one end. The beast has others.',
        outsrc: 'Left by the beast of the season',
      },
    ],
  },
  json: { output_json: { [COIN]: fromSeason, [CLAW]: fromSeason } },
  phrases: {
    de_de: {
      'Season Coin': 'Saisonmünze',
      'Each beast of the sky has its face on one side. On the other it is asleep.':
        'Jedes Tier des Himmels hat sein Gesicht auf einer Seite. Auf der anderen schläft es.',
      'Won in seasons': 'In Saisons gewonnen',
      'Sky Claw': 'Himmelskralle',
      'Sharp at one end. The beast has others.': 'An einem Ende scharf. Das Tier hat noch andere.',
      'Left by the beast of the season': 'Vom Tier der Saison zurückgelassen',
      Seasons: 'Saisons',
      Season: 'Saison',
    },
  },
});
