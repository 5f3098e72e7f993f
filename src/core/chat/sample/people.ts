import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { attributesOf, heads, looks, rebirth, role } from '#server/core/records';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import type { ChatVO } from '../../player/ChatVO.ts';

const COMPANY = 24;
const MOST_LEVEL = 120;

/** Those whom a player may meet in the chat although nobody plays them. */
export function company(realm: Realm): MadeUpPlayer[] {
  return madeUpPlayers(realm, COMPANY);
}

/** What a line shows of its speaker. All of it stands in the server's own books. */
export function speaker(player: Player): Partial<ChatVO> {
  const { id: uid, name, sex } = player;
  const { grade, vipGrade: vip, urt } = role(player);
  const { head, frame, currentHead, currentFrame, currBubble: bubble } = heads(player);
  return {
    uid,
    name,
    sex,
    grade,
    vip,
    urt,
    relife: rebirth(player)[1],
    apid: looks(player).apid,
    head: currentHead,
    hGrade: head[currentHead] ?? 1,
    hfrm: currentFrame,
    hfGrade: frame[currentFrame] ?? 1,
    bubble,
    // By which a game master names the account; the real one is a secret.
    openid: String(uid),
  };
}

export function speakerOf({ id: uid, name, sex, vip, strength }: MadeUpPlayer): Partial<ChatVO> {
  return { uid, name, sex, vip, grade: Math.ceil(strength * MOST_LEVEL), head: 1, hfrm: 1 };
}

/** The sections in which the client keeps what it knows of another player. */
const SECTIONS = [
  ...['attr', 'marry', 'equip', 'rank', 'super', 'card', 'fabao', 'nsw', 'twr', 'offspring', 'mxxx', 'xw'],
  ...['zbjh', 'equip_strengthen', 'equip_casting', 'equip_star', 'gem', 'eqp8'],
];

/** What others see of a player. A section that nobody fills is sent empty, or the client would never ask again. */
export function cardOf(player: Player): object {
  const { cap, ...attr } = attributesOf(player);
  const shown = player.game.contributions('shown').map((sections) => sections(player));
  return Object.assign(emptyCard(), { attr, player: { ...speaker(player), cap } }, ...shown);
}

export function cardOfMadeUp(one: MadeUpPlayer): object {
  return { ...emptyCard(), player: speakerOf(one) };
}

function emptyCard(): Record<string, object> {
  return { ...Object.fromEntries(SECTIONS.map((section) => [section, {}])), godwillstage: [] };
}
