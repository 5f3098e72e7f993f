import { defineContent } from '#content/define';

export default defineContent({
  config: { ANNOUNCE_PRE_PIC: ['moon', 'sea', 'garden'] },
  constants: {
    StaticData: {
      BOSS_SUP: {
        1: [
          { name: 'forge', op: 1 },
          { name: 'skill', op: 2 },
          { name: 'mount', op: 3 },
          { name: 'companion', task: 1 },
        ],
        2: [
          { name: 'weapon', op: 1 },
          { name: 'armour', op: 2 },
          { name: 'dragon', task: 2 },
        ],
      },
    },
  },
});
