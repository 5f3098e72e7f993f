import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    left_direct_buy: 'Deals',
    left_fight_purchase: 'Power',
    left_flash_sale: 'Sale',
    left_harmony: 'Harmony',
    left_hijacking: 'Hijacking',
    left_lantern: 'Lantern',
    left_pack_1: 'Pack 1',
    left_pack_2: 'Pack 2',
    left_pack_3: 'Pack 3',
    left_privileges: 'Privileges',
    left_recharge_gift: 'Bonus',
    left_season: 'Season',
    left_spirit_root: 'Spirit root',
    left_ten_times: 'Tenfold',
    left_trigger_box: 'Box',
    left_turnup: 'Realm',
    right_arena: 'Arena',
    right_bosses: 'Bosses',
    right_copies: 'Trials',
    right_cross_craft: 'Mines',
    right_monster_camp: 'Camp',
    right_realm_boss: 'A boss of the realms is back',
    right_rebirth_boss: 'A boss of your rebirth is back',
    right_share: 'Share',
  },
  de_de: {
    left_direct_buy: 'Rabatte',
    left_fight_purchase: 'Kraft',
    left_flash_sale: 'Aktion',
    left_harmony: 'Harmonie',
    left_hijacking: 'Überfall',
    left_lantern: 'Laterne',
    left_pack_1: 'Paket 1',
    left_pack_2: 'Paket 2',
    left_pack_3: 'Paket 3',
    left_privileges: 'Vorrechte',
    left_recharge_gift: 'Bonus',
    left_season: 'Saison',
    left_spirit_root: 'Geistwurzel',
    left_ten_times: 'Zehnfach',
    left_trigger_box: 'Kiste',
    left_turnup: 'Reich',
    right_arena: 'Arena',
    right_bosses: 'Bosse',
    right_copies: 'Prüfungen',
    right_cross_craft: 'Minen',
    right_monster_camp: 'Lager',
    right_realm_boss: 'Ein Boss der Reiche ist zurück',
    right_rebirth_boss: 'Ein Boss deiner Wiedergeburt ist zurück',
    right_share: 'Teilen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
