/*
 * Gathers the texts, pictures and sample tables of the hunt into one contribution. Tasks, prizes
 * and the task lists of the stages come from sample.ts, and the keys of the texts are added to the
 * shared text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { huntLists, huntPrizes, huntTasks } from './sample.ts';

const texts = defineTexts({
  en_us: {
    monsters_title: 'Great Hunt',
    monsters_entry: 'Hunts',
    monsters_stage: 'Hunt {}',
    monsters_done: 'Done',
    monsters_prize: 'Claim prize',
    monsters_locked: 'Finish hunt {} first',
  },
  de_de: {
    monsters_title: 'Große Jagd',
    monsters_entry: 'Jagd',
    monsters_stage: 'Jagd {}',
    monsters_done: 'Erfüllt',
    monsters_prize: 'Preis abholen',
    monsters_locked: 'Beende zuerst Jagd {}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The order is that of the stages: the first head becomes picture 1.png, the fifth 5.png.
 */
const HEADS = ['fox-head', 'boar', 'wolf-head', 'bear-head', 'tiger-head'];

/**
 * The keys are English task titles from sample.ts, with {} where the number stands.
 */
const de_de = {
  'Hunt {} beasts': 'Jage {} Tiere',
  'Bring down {} masters of their packs': 'Besiege {} Anführer ihrer Rudel',
  'Drive off {} packs': 'Vertreibe {} Rudel',
  'Follow the tracks through {} chapters': 'Folge den Spuren durch {} Kapitel',
};

export default defineContent({
  templates: { tasktemp: huntTasks, previewtemp: huntPrizes },
  config: huntLists,
  pictures: Object.fromEntries(
    HEADS.map((head, stage) => [`icons/monterrecord/${stage + 1}.png`, `icons/monterrecord/${head}.png`]),
  ),
  texts,
  phrases: { de_de },
});
