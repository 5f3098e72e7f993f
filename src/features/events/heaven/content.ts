/*
 * Gathers what the feature brings as data: its texts in two languages, the help text of the race,
 * and the previews of boxes and prizes. The texts are also merged into the types of the text keys,
 * so that their names are known to the compiler wherever keys are used.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { previews, rechargeDays } from './sample/prizes.ts';

/**
 * Both languages hold the same keys. The `{}` in heaven_round_over takes the player's place, so a
 * translation has to keep it.
 */
const texts = defineTexts({
  en_us: {
    heaven_code_done: 'Code redeemed. Enjoy!',
    heaven_code_unknown: 'Nobody knows this code',
    heaven_code_used: 'You have used this code already',
    heaven_entry: 'Treasure',
    heaven_foes: 'Every foe leaves some',
    heaven_hunt: 'Hunt for Treasure',
    heaven_recharge: 'Daily Recharge',
    heaven_round_over: 'Treasure Heaven: the round is over, and you are number {}',
    heaven_title: 'Treasure Heaven',
  },
  de_de: {
    heaven_code_done: 'Code eingelöst. Viel Freude damit!',
    heaven_code_unknown: 'Diesen Code kennt niemand',
    heaven_code_used: 'Diesen Code hast du schon eingelöst',
    heaven_entry: 'Schätze',
    heaven_foes: 'Jeder Feind lässt welche da',
    heaven_hunt: 'Auf zur Jagd',
    heaven_recharge: 'Tägliche Aufladung',
    heaven_round_over: 'Schatzhimmel: Die Runde ist aus, und du bist Nummer {}',
    heaven_title: 'Schatzhimmel',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The two sets of previews can share one table because their keys begin differently: 407 and 408
 * for the race, 406 for recharge days.
 */
export default defineContent({
  texts,
  json: {
    desc_json: {
      [HelpType.treasure]:
        'Every foe that you defeat during a round leaves treasure behind, bosses ten times as much. Your treasure opens up to four boxes a round, and the five richest win a prize when it ends. Boxes that you forget are sent after you.',
    },
    'desc_json@de_de': {
      [HelpType.treasure]:
        'Jeder Feind, den du während einer Runde besiegst, lässt Schätze zurück, ein Boss zehnmal so viele. Sie öffnen dir bis zu vier Truhen je Runde, und die fünf Reichsten gewinnen am Ende einen Preis. Vergessene Truhen werden dir nachgeschickt.',
    },
  },
  templates: { previewtemp: { ...previews, ...rechargeDays } },
});
