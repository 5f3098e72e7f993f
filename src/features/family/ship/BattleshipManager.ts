import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import type { Sailor } from '../state/FamilyWarShipInfo.ts';
import type { FightRecord, ShipAttributes, ShipFamily } from './protocol.ts';
import { shipOf } from './rules.ts';

/** The sides of a fight. */
export const Side = { ATTACKER: 1, DEFENDER: 2 } as const;

/** Somebody on board. */
export interface BattleshipPlayerVo extends Sailor {
  type: number;
  /** The seat. */
  duty: number;
  /** 1 once he has fallen in the replay. */
  status: number;
}

/** One side of a fight. */
export interface BattleshipInfoVo extends Partial<ShipAttributes>, Partial<ShipFamily> {
  playerList: BattleshipPlayerVo[];
  playerData: Record<number, BattleshipPlayerVo | undefined>;
  /** What the replay has left of hull and shield. */
  curhp: number;
  curhd: number;
}

/** A hit: whose it is, what it does, and whom it kills. */
export interface BattleshipAtkVo {
  type: string;
  atk: number;
  dieUid: number[];
}

/** A fight. The attacker is drawn as the own side. */
export interface BattleshipVo {
  myInfoVo: BattleshipInfoVo;
  enemyInfoVo: BattleshipInfoVo;
  myAtkList: BattleshipAtkVo[];
  score: number;
  win: number | boolean;
}

const LEAST_FIELDS = 3;

/** The fights of the family's war ship. */
export class BattleshipManager {
  /** The oldest first. */
  battleshipList: BattleshipVo[] = [];
  /** The second at which today's fights end. */
  close_time = 0;
  /** Fights that the family can still begin today. */
  atk_count = 0;

  static get instance(): BattleshipManager {
    return instanceOf(BattleshipManager);
  }

  /** A fight as the server tells it; nothing where no hits are told. */
  getASingleBattleVo(record: FightRecord | null | undefined): BattleshipVo | undefined {
    if (!record?.warProcess) return undefined;
    const { warProcess, score = 0, win = 0 } = record;
    return {
      myInfoVo: sideOf(Side.ATTACKER, record.atkAttr, record.atkFamily, record.atkPlayerList),
      enemyInfoVo: sideOf(Side.DEFENDER, record.defAttr, record.defFamily, record.defPlayerList),
      myAtkList: warProcess.split(ComConst.SPL2).flatMap((step) => this.getBattleshipAtkVo(step) ?? []),
      score,
      win,
    };
  }

  getBattleshipAtkVo(step: string): BattleshipAtkVo | undefined {
    const [type, atk, ...dead] = step.split(ComConst.SPL1);
    if (dead.length < LEAST_FIELDS - 2) return undefined;
    return {
      type,
      atk: Math.trunc(Number(atk)) || 0,
      dieUid: dead.map((uid) => Math.trunc(Number(uid))).filter(Boolean),
    };
  }

  getAllASingleBattle(entries: Record<string, { content?: FightRecord }>): BattleshipVo[] {
    return inOrder(entries).flatMap(([, entry]) => this.getASingleBattleVo(entry?.content) ?? []);
  }

  /** The picture of a ship. */
  GetAvatar(grade = 0): string | undefined {
    return shipOf(grade).model || undefined;
  }

  /** Whether anybody stands at the cannons. */
  getIsBattleshipAtk(): boolean {
    return App.family.shipInfo.battleSeats > 0;
  }
}

const inOrder = <T>(record: Record<string, T> = {}) =>
  Object.entries(record).sort(([a], [b]) => Number(a) - Number(b));

function sideOf(
  type: number,
  attributes: Partial<ShipAttributes> = {},
  family: Partial<ShipFamily> = {},
  players: Record<string, Sailor | null> = {},
): BattleshipInfoVo {
  const playerList = inOrder(players).flatMap(([seat, player]) =>
    player ? [{ ...player, type, duty: Math.trunc(Number(seat)), status: 0 }] : [],
  );
  const playerData = Object.fromEntries(playerList.map((player) => [player.uid, player]));
  return { ...attributes, ...family, playerList, playerData, curhp: 0, curhd: 0 };
}
