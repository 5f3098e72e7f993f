import { defineContent, grades } from '#content/define';

const LEVELS = 10;

export default defineContent({
  // All levels lie on one curve.
  templates: { upgradetemp: grades(LEVELS, 1, 1, () => ({ name: 'Level' })) },
  texts: {
    en_us: { equip_bag_full: 'Your equipment bag is full' },
    de_de: { equip_bag_full: 'Deine Ausrüstungstasche ist voll' },
  },
});
