import { speaker } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { SHOP_POINTS } from '#core/goods/money';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { isDoubleDay } from './gifts.ts';

// The spirit root: a day with the common one, on which a recharge brings the better one for good

const root = mirror('spiritRoot', Incoming.PlayerMsgProxy.typeValueUpdate, () => ({
  lgInfo: { isOpen: false, hasPrivilege: false, startTime: 0 },
}));

/** Whoever is further on has no use for it. */
const LAST_CHAPTER = 40;

const limit = () => Number(TemplateManager.getConfigValue(ConfigConst.SPIRIT_ROOT_TIME_LIMIT)) || 0;

function isOffered(player: Player): boolean {
  const { isOpen, startTime } = root.seen(player).lgInfo;
  return isOpen && player.game.clock.second() < startTime + limit();
}

/** How much more it brings, in tenths of a percent: of experience (1), and of coins (2). */
function worthOf(player: Player, what: 1 | 2): number {
  const { hasPrivilege } = root.seen(player).lgInfo;
  if (!hasPrivilege && !isOffered(player)) return 0;
  const { SPRITE_ROOT_PRIVILEGE_HIGN: high, SPRITE_ROOT_PRIVILEGE_LOW: low } = ConfigConst;
  return parseNotation(TemplateManager.getConfigValue(hasPrivilege ? high : low), 'numbers')[what] ?? 0;
}

function openRoot(player: Player): void {
  const { chapter } = role.seen(player);
  if (root.seen(player).lgInfo.isOpen) return;
  if (chapter < StaticData.LINGGEN_ALERT_CHAPTER || chapter > LAST_CHAPTER) return;
  root.change(player, {
    lgInfo: { isOpen: true, hasPrivilege: false, startTime: player.game.clock.second() },
  });
}

// What the great ones do is heard of

const MUCH = 198;

function tellOthers(hearers: readonly Player[], news: object): void {
  for (const player of hearers)
    if (role.seen(player).chapter >= StaticData.CHAT_CH)
      player.send(Incoming.ActivityMsgProxy.higherUpsBehaviorInfo, news);
}

/** What brings merits. */
const MERITORIOUS: readonly number[] = [Deed.BOSS, Deed.CHAPTER_BOSS, Deed.CHARGE];

export default defineWorld({
  login: { counters: root.tell },
  coins: (player) => worthOf(player, 2),
  experience: (player) => worthOf(player, 1),
  deeds: (player, kind, count) => {
    if (kind === Deed.CHAPTER_BOSS) openRoot(player);
    if (kind === Deed.CHARGE) {
      if (isOffered(player)) root.change(player, { lgInfo: { ...root(player).lgInfo, hasPrivilege: true } });
      const others = player.game.players.online(player.realm.id).filter((one) => one !== player);
      // How much it was is his own business.
      if (count >= MUCH) tellOthers(others, { ...speaker(player), ActionType: 'noble_charge' });
    }
    if (!MERITORIOUS.includes(kind)) return;
    const { start } = player.game.calendar.run('merits', player.opened);
    if (isDoubleDay(start, player.game.clock.second())) give(player, { tid: SHOP_POINTS, count });
  },
});
