/*
 * Gathers what the game adds to the shared content: its texts in two languages, the templates and
 * floor powers from sample.ts, and the chapter from which it opens. The running code reads these
 * back through Language, TemplateManager and StaticData, so a change here reaches both the
 * player's side and the server's.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { floorPowers, gameTemplates, sparks } from './sample.ts';

/**
 * Both languages carry the same keys. The braces in mora_floor_closed take the power a floor asks
 * for, such as 300 for the third.
 */
const texts = defineTexts({
  en_us: {
    mora_entry: 'Guess',
    mora_title: 'Fist, Scissors, Cloth',
    mora_floor_1: 'Hearth',
    mora_floor_2: 'Cave',
    mora_floor_3: 'Summit',
    mora_floor_closed: 'Your flames need a power of {} together',
    mora_fist: 'Fist',
    mora_scissors: 'Scissors',
    mora_cloth: 'Cloth',
    mora_sure: 'Win for sure',
    mora_won: 'You win!',
    mora_owned: 'You have this flame. Won again, it gains a star',
    mora_complete: 'This flame has all its stars',
    mora_lost: 'The flame wins',
    mora_rules:
      'Fist breaks scissors, scissors cut cloth, cloth wraps fist. Each win makes the flame fonder of you. Once it is fond enough, it comes along. A flame that you have already gains a star.<br><br>Guesses come back with time, and Jade buys more of them. The next floor opens as your flames grow stronger.',
  },
  de_de: {
    mora_entry: 'Raten',
    mora_title: 'Faust, Schere, Tuch',
    mora_floor_1: 'Herd',
    mora_floor_2: 'Höhle',
    mora_floor_3: 'Gipfel',
    mora_floor_closed: 'Deine Flammen brauchen zusammen {} Kampfkraft',
    mora_fist: 'Faust',
    mora_scissors: 'Schere',
    mora_cloth: 'Tuch',
    mora_sure: 'Sicherer Sieg',
    mora_won: 'Gewonnen!',
    mora_owned: 'Diese Flamme hast du. Noch einmal gewonnen, bringt sie einen Stern',
    mora_complete: 'Diese Flamme hat alle Sterne',
    mora_lost: 'Die Flamme gewinnt',
    mora_rules:
      'Faust bricht Schere, Schere schneidet Tuch, Tuch umhüllt Faust. Mit jedem Sieg hat dich die Flamme lieber. Hat sie dich lieb genug, kommt sie mit. Eine Flamme, die du schon hast, gewinnt einen Stern.<br><br>Versuche kommen mit der Zeit zurück, und Jade kauft weitere. Die nächste Ebene öffnet sich, wenn deine Flammen stärker werden.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The top button and the frame take the same FIRE_OPEN_CH, which the server also checks before a
 * guess, so all three open together. FIRE_FIGHTINGCAPACITY holds rows of floor and power, and
 * floorPower picks them by position, so their order must follow the floors.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: gameTemplates, itemtemp: sparks },
  config: { FIRE_FIGHTINGCAPACITY: floorPowers },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.MORA]: { chapter: StaticData.FIRE_OPEN_CH } },
      FRAME_CHAPTER_CHECK: { MoraFrame: StaticData.FIRE_OPEN_CH },
    },
  },
});
