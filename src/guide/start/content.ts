import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { first_skill_title: 'Your hands remember', first_skill_take: 'Take it' },
    de_de: { first_skill_title: 'Deine Hände erinnern sich', first_skill_take: 'Nimm sie an' },
  },
});
