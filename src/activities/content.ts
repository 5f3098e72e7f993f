import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    activity_claimed: 'Claimed',
    activity_exchange: 'Exchange',
    activity_left: '{} left',
    activity_remind: 'Remind',
    recharge_price: '¥{}',
  },
  de_de: {
    activity_claimed: 'Erhalten',
    activity_exchange: 'Tauschen',
    activity_left: 'Noch {}',
    activity_remind: 'Melden',
    recharge_price: '¥{}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
