import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { way } from '#core/tasks/sample/ways';

const texts = defineTexts({
  en_us: {
    boss_way_armour: 'Gems',
    boss_way_companion: 'Pets',
    boss_way_dragon: 'Pets',
    boss_way_forge: 'Forge',
    boss_way_mount: 'Mounts',
    boss_way_skill: 'Skills',
    boss_way_weapon: 'Stars',
    news_next: 'What Comes Next',
  },
  de_de: {
    boss_way_armour: 'Juwelen',
    boss_way_companion: 'Tiere',
    boss_way_dragon: 'Tiere',
    boss_way_forge: 'Schmiede',
    boss_way_mount: 'Reittiere',
    boss_way_skill: 'Künste',
    boss_way_weapon: 'Sterne',
    news_next: 'Was als Nächstes kommt',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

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
