/*
 * Contributes the texts, the names of the coming news and the boss shortcuts that the classes of
 * this folder look up at run time. They build text keys from a prefix and a name, so names and
 * keys must change together: the picture 'moon' reads news_moon and news_moon_line, and the
 * shortcut 'skill' reads boss_way_skill.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { way } from '#core/tasks/sample/ways';

/**
 * The title decides whether a picture has words at all: where it is empty, NewsPicture hides the
 * line too. Picture '1' is also the one shown when none is configured. news_next belongs to no
 * picture; it is the title of AnnouncePrePopui.
 */
const texts = defineTexts({
  en_us: {
    boss_way_armour: 'Gems',
    boss_way_companion: 'Pets',
    boss_way_dragon: 'Pets',
    boss_way_forge: 'Forge',
    boss_way_mount: 'Mounts',
    boss_way_skill: 'Skills',
    boss_way_weapon: 'Stars',
    news_1: 'Festivals on the Lake',
    news_1_line: 'Four of them take turns, with hunts and a market',
    news_2: 'The Demon Tower',
    news_2_line: 'Lock up its demons, floor by floor',
    news_3: 'Company for the Road',
    news_3_line: 'Pets and partners fight at your side',
    news_garden: 'The Garden Grows',
    news_garden_line: 'New seedlings for patient hands',
    news_moon: 'A Bridge to the Moon',
    news_moon_line: 'The masons ask for patience, and for longer ropes',
    news_next: 'What Comes Next',
    news_sea: 'Ships above the Clouds',
    news_sea_line: 'Families, choose your captains',
  },
  de_de: {
    boss_way_armour: 'Juwelen',
    boss_way_companion: 'Tiere',
    boss_way_dragon: 'Tiere',
    boss_way_forge: 'Schmiede',
    boss_way_mount: 'Reittiere',
    boss_way_skill: 'Künste',
    boss_way_weapon: 'Sterne',
    news_1: 'Feste am See',
    news_1_line: 'Vier wechseln sich ab, mit Jagd und Markt',
    news_2: 'Der Dämonenturm',
    news_2_line: 'Sperre seine Dämonen ein, Stockwerk für Stockwerk',
    news_3: 'Gesellschaft für unterwegs',
    news_3_line: 'Tiere und Gefährtinnen kämpfen an deiner Seite',
    news_garden: 'Der Garten wächst',
    news_garden_line: 'Neue Setzlinge für geduldige Hände',
    news_moon: 'Eine Brücke zum Mond',
    news_moon_line: 'Die Maurer bitten um Geduld und um längere Seile',
    news_next: 'Was als Nächstes kommt',
    news_sea: 'Schiffe über den Wolken',
    news_sea_line: 'Familien, wählt eure Kapitäne',
  },
});

/**
 * Makes these keys part of the shared TextKeys type, beside those of other features.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * BOSS_SUP is keyed by the type that BossSuppressPopui is opened with: 2 goes with the text sup9,
 * 1 with sup8. The entries have a task and no op, so a tap on them goes through TaskHelp.skip.
 */
export default defineContent({
  texts,
  config: { ANNOUNCE_PRE_PIC: ['moon', 'sea', 'garden'] },
  constants: {
    StaticData: {
      BOSS_SUP: {
        1: [
          { name: 'skill', task: way.skills },
          { name: 'forge', task: way.forge },
          { name: 'mount', task: way.mounts },
          { name: 'companion', task: way.pets },
        ],
        2: [
          { name: 'weapon', task: way.stars },
          { name: 'armour', task: way.gems },
          { name: 'dragon', task: way.pets },
        ],
      },
    },
  },
});
