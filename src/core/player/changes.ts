import { GEvent } from '../tables/GEvent.ts';
import type { PlayerVO } from './PlayerVO.ts';

type Field = keyof PlayerVO & string;

/** The values that many screens watch, and the event that tells of a change. */
const watched: readonly (readonly [event: string, ...fields: Field[]])[] = [
  [GEvent.NICK_NAME_CHANGE, 'name'],
  [GEvent.LEVEL_CHANGE, 'grade'],
  [GEvent.POINT_CHANGE, 'gold', 'point', 'fjade', 'fcon'],
  [GEvent.FAIRY_COINS_UPDATE, 'fcon'],
  [GEvent.GP_CHANGE, 'gp'],
  [GEvent.SKILL_SP_UPDATE, 'sp'],
  [GEvent.CHAPTER_CHANGE, 'chapter'],
  [GEvent.VIP_INFO_UPDATE, 'vipGrade', 'vipGp'],
  [GEvent.DAY_INFO_UPDATE, 'days'],
  [GEvent.AWARD_GET_UPDATE, 'award'],
  [GEvent.ACVALUE_REWARD_CHANGE, 'acbox'],
  [GEvent.ACVALUE_CHANGE, 'acvalue'],
  [GEvent.FCUL_CHANGE, 'fcul'],
  [GEvent.FAIRYISM_CHANGE, 'fairyism'],
  [GEvent.VIPAWARD_GET_UPDATE, 'vipaward'],
  [GEvent.FORBIDDEN_CHAT, 'isforb'],
  [GEvent.EXT_VIP_GP, 'extvipgp'],
  [GEvent.ONLINE_TIME, 'onlinedaytime'],
  [GEvent.TOTAL_RECHARGE_MONTH, 'monthcharge'],
  [GEvent.WX_CAN_CHARGE, 'canCharge'],
  [GEvent.ELFCHANGE, 'elf_spirit'],
  [GEvent.UPDATEHEAD_INFO, 'topCou', 'isFrequency'],
];

/** The events that a message will bring once the record has taken it: one for each group of values that it changes. */
export function changesOf(body: Partial<PlayerVO>, player: PlayerVO): string[] {
  const changes = (field: Field) => field in body && body[field] !== player[field];
  return watched.filter(([, ...fields]) => fields.some(changes)).map(([event]) => event);
}
