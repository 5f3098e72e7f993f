import { defineContent } from '#content/define';
import { way } from '#core/tasks/sample/ways';

export default defineContent({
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
