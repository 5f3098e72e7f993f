/*
 * Supplies what the arena and the ladder need as data: texts in English and German, the map of the
 * ring, the stage pictures, the help page and the German wording of letters. The texts are defined
 * first, because both the type of the allowed text keys and the exported content are drawn from
 * them. The ring is derived from a general arena map by replacing its positions. Everything leaves
 * through the one default export, which also takes in the templates for previews and letters.
 */
import { defineContent, defineTexts, type KeysOf, type MapData } from '#content/define';
import { arenaMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { SceneType } from '#scene/SceneType';
import { letters, previews } from './sample/templates.ts';
import { CROSS_ARENA_MAP } from './scene.ts';

/**
 * Each {} is filled in the order of the values: arena_beaten takes the name first and the place
 * second, so a translation has to keep that order. Both languages carry the same keys, and a new
 * text belongs in both.
 */
const texts = defineTexts({
  en_us: {
    ladder_decided_lost: '{} has won your fight in the finals',
    ladder_decided_won: '{} has lost your fight in the finals: you go on',
    ladder_exit: 'Leave now? That is a defeat and costs {} points.',
    ladder_exit_finals: 'Leave now? That is a defeat.',
    arena_place: 'My place',
    arena_beaten: '{} has beaten you in the arena. You now hold place {}.',
    arena_fight: 'Challenge',
    arena_stronger: 'Grow Stronger',
    arena_won: 'Place {} is yours!',
    arena_won_only: 'You keep your place',
    arena_prizes: 'Paid every night by mail',
    arena_sweep_strong: 'This one has to be fought',
    ladder_stage_1: 'Open Gate',
    ladder_stage_2: 'Drawn Blade',
    ladder_stage_3: 'High Wind',
    ladder_stage_4: 'Thunder Step',
    ladder_stage_5: 'The Summit',
    ladder_next: 'For the next stage',
    ladder_top_stage: 'For the highest stage',
    ladder_today: 'Victories today',
    ladder_bonus: 'Damage +{}%',
    ladder_wait: 'Both sides step into the ring',
    ladder_round: 'Round {}',
    ladder_begins: 'Begins in {}',
    ladder_supporters: '{} cheer',
    ladder_chosen: 'Yours',
    ladder_fight_now: 'Fight Your Round',
    ladder_next_period: 'The next ladder begins in {}',
    ladder_champion: 'Champion of all servers',
    ladder_top: 'The Best of the Ladder',
    ladder_no_top: 'Nobody has won a season yet',
    ladder_no_log: 'No fights yet',
  },
  de_de: {
    ladder_decided_lost: '{} hat euren Finalkampf gewonnen',
    ladder_decided_won: '{} hat euren Finalkampf verloren: Du bist weiter',
    ladder_exit: 'Jetzt gehen? Das ist eine Niederlage und kostet {} Punkte.',
    ladder_exit_finals: 'Jetzt gehen? Das ist eine Niederlage.',
    arena_place: 'Mein Platz',
    arena_beaten: '{} hat dich in der Arena besiegt. Du hast jetzt Platz {}.',
    arena_fight: 'Kämpfen',
    arena_stronger: 'Stärker werden',
    arena_won: 'Platz {} gehört dir!',
    arena_won_only: 'Du behältst deinen Platz',
    arena_prizes: 'Kommt jede Nacht mit der Post',
    arena_sweep_strong: 'Hier musst du selbst kämpfen',
    ladder_stage_1: 'Offenes Tor',
    ladder_stage_2: 'Blanke Klinge',
    ladder_stage_3: 'Höhenwind',
    ladder_stage_4: 'Donnerschritt',
    ladder_stage_5: 'Der Gipfel',
    ladder_next: 'Für die nächste Etappe',
    ladder_top_stage: 'Für die höchste Etappe',
    ladder_today: 'Siege heute',
    ladder_bonus: 'Schaden +{}%',
    ladder_wait: 'Beide Seiten treten in den Ring',
    ladder_round: 'Runde {}',
    ladder_begins: 'Beginnt in {}',
    ladder_supporters: '{} jubeln',
    ladder_chosen: 'Deine Wahl',
    ladder_fight_now: 'Deine Runde kämpfen',
    ladder_next_period: 'Die nächste Leiter beginnt in {}',
    ladder_champion: 'Meister aller Server',
    ladder_top: 'Die Besten der Leiter',
    ladder_no_top: 'Noch hat niemand eine Saison gewonnen',
    ladder_no_log: 'Noch keine Kämpfe',
  },
});

/**
 * Merges these keys into the shared interface, so that the compiler knows them wherever texts are
 * looked up. It exists for types alone and does nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** How far from the middle both sides enter, and where they stop. */
const [FAR, NEAR] = [330, 54];
const MOONLIT_GARDEN = 7;

/** A ring that both sides enter from its ends: a stretch of the way for each. */
function ring(): MapData {
  // Takes role out of the map, because it is rebuilt below. Everything else is passed on as it
  // came.
  const { role, ...map } = arenaMap(CROSS_ARENA_MAP, SceneType.CROSS_ARENA, MOONLIT_GARDEN);
  // The first point of the first node serves as the middle of the ring, so both sides move along
  // if the general map changes.
  const [{ x, y }] = role.nodes[0].paths;
  // The line through the middle rises by one sixth of the way, rounded to whole numbers: 54 gives
  // x + 54 and y - 9, while -330 gives x - 330 and y + 55.
  const at = (way: number) => ({ x: x + way, y: y - Math.round(way / 6) });
  // One node with a single point for each side. The order has to match birth below, where index 0
  // is also the side with the smaller x. The two stop 108 apart in x, each 276 from where it
  // entered.
  const nodes = [{ paths: [at(-NEAR)] }, { paths: [at(NEAR)] }];
  return { ...map, role: { nodes, birth: [at(-FAR), at(FAR)] } };
}

/**
 * The position decides the stage: banner becomes stage_1.png and trophy stage_5.png. The order
 * must follow the texts ladder_stage_1 to ladder_stage_5.
 */
const STAGES = ['banner', 'shield', 'swords', 'medal', 'trophy'];

/**
 * The help text repeats the timetable in words, with the day before the @ and the hour after it,
 * so a change of the schedule has to be made here too, in both languages. The phrases are keyed by
 * the whole English sentence, which must agree letter for letter with its source, and they number
 * their gaps as {0}, unlike the texts above.
 */
export default defineContent({
  templates: { previewtemp: previews, noticetemp: letters },
  maps: { [CROSS_ARENA_MAP]: ring() },
  pictures: Object.fromEntries(
    STAGES.map((relic, index) => [`icons/arena/stage_${index + 1}.png`, `relic/${relic}.png`]),
  ),
  json: {
    desc_json: {
      [HelpType.CROSS_ARENA_DESC]:
        'From {1@09:00} to {5@09:00} the ladder is open, from {09:00} to {23:00}. Find an opponent, and win: every victory brings points, every defeat takes a few. Victories of a day open boxes.\nAfter the last evening the stage that you have reached is paid by mail. The best 48 meet in three groups on {6@12:00}: four rounds, from {12:00} on, two hours each. Whoever doesn’t fight himself is judged by his power.\nChoose whom you support in each round. If you are right, you have your share of the prize.',
    },
    'desc_json@de_de': {
      [HelpType.CROSS_ARENA_DESC]:
        'Von {1@09:00} bis {5@09:00} ist die Leiter offen, von {09:00} bis {23:00} Uhr. Suche einen Gegner und gewinne: Jeder Sieg bringt Punkte, jede Niederlage kostet ein paar. Die Siege eines Tages öffnen Truhen.\nNach dem letzten Abend kommt die Belohnung deiner Etappe mit der Post. Die besten 48 treffen sich am {6@12:00} in drei Gruppen: vier Runden ab {12:00} Uhr, je zwei Stunden. Wer nicht selbst kämpft, wird nach seiner Kampfkraft beurteilt.\nWähle in jeder Runde, wen du unterstützt. Liegst du richtig, bekommst du deinen Teil des Preises.',
    },
  },
  phrases: {
    de_de: {
      'The arena': 'Die Arena',
      'Another day has passed, and place {0} is yours.':
        'Wieder ist ein Tag vorbei, und Platz {0} gehört dir.',
      'The ladder of all servers': 'Die Leiter aller Server',
      'The ladder is closed. You have come to stage {0}.':
        'Die Leiter ist geschlossen. Du bist auf Etappe {0} gekommen.',
      'The finals are over. Your group has seen you at place {0}.':
        'Die Endrunde ist vorbei. In deiner Gruppe bist du auf Platz {0} gekommen.',
      'You have put your trust in the right fighters, {0} times.':
        'Du hast auf die richtigen Kämpfer gesetzt, {0}-mal.',
    },
  },
  texts,
});
