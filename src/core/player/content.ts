import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { equip_bag_full: 'Your equipment bag is full' },
    de_de: { equip_bag_full: 'Deine Ausrüstungstasche ist voll' },
  },
});
