/*
 * Gathers what the feature adds to the game's tables: tasks, reward texts and letters from the
 * samples, and its wording in English and German. The type of `texts` also extends the known text
 * keys, so a new key needs no separate declaration.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './sample/letters.ts';
import { achievementRewards } from './sample/rewards.ts';
import { achievementTasks } from './sample/tasks.ts';

const texts = defineTexts({
  en_us: {
    achievement_title: 'Deeds',
    achievement_rewards: 'Rewards',
    achievement_tasks: 'Tasks',
    achievement_ranking: 'Ranking',
    achievement_earn: 'Earn points ›',
    achievement_tomorrow: 'Only time brings this one',
    achievement_advanced:
      'A second reward at every grade, those already reached included, and {} {grade|grades} of honour.',
  },
  de_de: {
    achievement_title: 'Taten',
    achievement_rewards: 'Preise',
    achievement_tasks: 'Aufgaben',
    achievement_ranking: 'Rangliste',
    achievement_earn: 'Punkte sammeln ›',
    achievement_tomorrow: 'Das bringt nur die Zeit',
    achievement_advanced:
      'Eine zweite Belohnung auf jedem Rang, auch den schon erreichten, und {} Ehrenränge.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The German phrases are looked up by the English sentence itself. Whoever changes a sentence in
 * `letters` has to change its key here too, or the two no longer match.
 */
export default defineContent({
  templates: { tasktemp: achievementTasks, previewtemp: achievementRewards, noticetemp: letters },
  texts,
  phrases: {
    de_de: {
      'The ranking of deeds': 'Die Rangliste der Taten',
      'A series of deeds is over, and yours have brought you to place {0}. This comes with it.':
        'Eine Reihe von Taten ist vorbei, und deine haben dich auf Platz {0} gebracht. Das hier kommt damit.',
    },
  },
});
