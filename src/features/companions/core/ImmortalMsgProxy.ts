import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { SocketManager } from '#core/net/SocketManager';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { emperorFireArray, jianActivity, jianArray } from './arrayReplies.ts';
import { immData, immSkillData, type Numbers, showEvoEff } from './lineReplies.ts';
import { type BattleOp, type GodPetOp, PILL_REQUESTS, PillOp, type StudyOp } from './requests.ts';
import { godFereWorkInfo, godPetWorkInfo } from './workReplies.ts';

const { ImmortalMsgProxy: In } = Incoming;
const { ImmortalMsgProxy: Out } = Outgoing;
const { PET, SPIRIT } = MasterType;

/** The powers of an array of companions, together and each. */
type ArrayBody = Record<string, number | Numbers>;

/** What is told of several companion lines, by their types. */
type ByLine<Told> = Record<string, Told>;
type Places = Readonly<Record<string, number>>;

const mounts = neighbour('skinManager', {
  tenMountkWc: 0,
  tenMountkWcount: {} as Numbers,
  tenMountHavedWorship: {} as Numbers,
});

interface Card {
  grade: number;
  open?: boolean;
  getTime?: number;
  chargeTime?: number;
}
const exclusive = neighbour('exclusive', {
  curCap: 0,
  fans: 0,
  tidDict: {} as Record<string, Card | undefined>,
});

declare module '#core/net/bodies' {
  interface Bodies {
    [In.petEvoUpdate]: Numbers;
    [In.tenMountWorshipInfo]: Numbers;
    [In.immData]: ByLine<Numbers>;
    [In.immAdvance]: ByLine<Numbers>;
    [In.immRenameUpdate]: { names?: Record<string, string | undefined>; code?: number };
    [In.exclusiveUp]: Record<string, unknown>;
    [In.immortalBattleInfo]: Partial<typeof App.imm.immBattleInfo>;
    [In.immLifeFere]: Partial<typeof App.imm.immLifeInfo>;
    [In.firemoraInfo]: Partial<typeof App.imm.fireMoraInfo>;
    [In.immSkillData]: ByLine<Numbers | undefined>;
    [In.immFetterUpdate]: Record<string, number | undefined>;
    [In.emperorFireArray]: ArrayBody;
    [In.jianArray]: ArrayBody;
    [In.jianActivity]: Numbers;
  }
}

export class ImmortalMsgProxy extends stateMessages({
  [In.immortalBattleInfo]: {
    record: () => App.imm.immBattleInfo,
    event: {
      battleHimeStudyInfo: GEvent.IMMORTAL_BATTLE_INFO,
      battleHimeActiveInfo: GEvent.IMMORTAL_BATTLE_INFO,
      battleHimeEquipInfo: GEvent.IMMORTAL_BATTLE_EQUIP_INFO,
      battleEquipCapInfo: GEvent.IMMORTAL_BATTLE_EQUIP_INFO,
      battleHimeMasterInfo: GEvent.IMMORTAL_BATTLE_MASTER_INFO,
      battleMasterCapInfo: GEvent.IMMORTAL_BATTLE_MASTER_INFO,
    },
  },
  [In.immLifeFere]: {
    record: () => App.imm.immLifeInfo,
    event: {
      immLifeFereTalisGrade: GEvent.IMM_LIFE_FERE,
      immLifeFereTalisCount: GEvent.IMM_LIFE_FERE,
      immLifePetTalisGrade: GEvent.IMM_LIFE_PET,
      immLifePetTalisCount: GEvent.IMM_LIFE_PET,
    },
  },
  [In.godPetEquipUp]: {
    record: () => App.imm,
    fields: { godPetGradeinfo: {}, godPetMaster: {}, godPetCap: {}, godPetSkillGrade: {} },
    event: {
      godPetGradeinfo: GEvent.GOD_PET_EQUIP_UP,
      godPetMaster: GEvent.GOD_PET_EQUIP_UP,
      godPetCap: GEvent.GOD_PET_EQUIP_UP,
      godPetSkillGrade: GEvent.GOD_PET_SKILL_INFO,
    },
  },
  [In.fireEquip]: {
    record: () => App.imm,
    fields: { fireEquipDict: {}, fireMasterDict: {} },
    event: { fireEquipDict: GEvent.FIRE_EQUIP, fireMasterDict: GEvent.FIRE_EQUIP_MASTER },
  },
  [In.firemoraInfo]: { record: () => App.imm.fireMoraInfo, event: GEvent.FIREMORA_INFO },
  [In.treasureWeap]: {
    record: () => App.imm,
    fields: { treasureWeapInfo: {}, treasureWingInfo: {} },
    event: { treasureWeapInfo: GEvent.TREASURE_WEAP, treasureWingInfo: GEvent.TREASURE_WING },
  },
}) {
  /** The pets' evolution has been told of: what follows is news. */
  private knowsEvolution = false;

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.immData, (lines: ByLine<Numbers>) => byLine(lines, immData));
    this.hear(In.immSkillData, (lines: ByLine<Numbers>) => byLine(lines, immSkillData));
    this.hear(In.immAdvance, this.advanceHandler);
    this.hear(In.immFetterUpdate, this.fetterHandler);
    this.hear(In.petEvoUpdate, this.evolutionHandler);
    this.hear(In.immRenameUpdate, this.renameHandler);
    this.hear(In.emperorFireArray, emperorFireArray);
    this.hear(In.jianArray, jianArray);
    this.hear(In.jianActivity, jianActivity);
    this.hear(In.godPetWorkInfo, godPetWorkInfo);
    this.hear(In.godFereWorkInfo, godFereWorkInfo);
    this.hear(In.tenMountWorshipInfo, this.__tenMountWorshipInfo);
    this.hear(In.exclusiveUp, this.__exclusiveUpHandler);
  }

  // Requests

  /** Eats pills: one, unless more are asked for. */
  static usePill(type: number, count = 1, kind = 1, op: PillOp = PillOp.ORDINARY): void {
    const id = PILL_REQUESTS[type];
    if (!id) return;
    const what = type === SPIRIT ? (op === PillOp.PERCENT ? 2 : 1) : kind;
    SocketManager.instance.sendArgs(id, op, what, count);
  }

  static readonly upImm = request<[type: number]>(Out.upImm);
  static readonly autoUpImm = request<[type: number]>(Out.autoUpImm);
  static readonly activateImmSkin = request<[type: number, skin: number]>(Out.activateImmSkin);
  static readonly useSkin = request<[type: number, skin: number]>(Out.useSkin);
  /** The master type says whose skin advances. */
  static readonly immortalAdvance = request<[master: number, skin: number]>(Out.immortalAdvance);
  static readonly sendEvopet = request<[evoId: number]>(Out.sendEvopet);
  static readonly sendImmRename = request<[op: number, skin: number, name: string]>(Out.sendImmRename);
  /** Activates or raises a life talisman, by its master type. */
  static readonly sendImmLife = request<[master: number, talisman: number]>(Out.sendImmLife);

  /** A partner's study: begun, asked for, or one of its tasks activated by its key. */
  static readonly sendBattleHime = request<[op: StudyOp, partnerOrTask?: number]>(Out.sendBattleHime);
  /** Raises a piece or the master of a group, or sends partners to their places at work. */
  static readonly sendImmBattle = request<[op: BattleOp, subType: number, places?: Places]>(
    Out.sendImmBattle,
  );

  static readonly sendJianArray = request<[op: 3, array: number, _1: 0, _2: 0, places: Places]>(
    Out.sendJianArray,
  );
  static readonly sendJianActivity = request<[op: 1, array: number]>(Out.sendJianActivity);
  static readonly sendFireArray = request<[array: number, places: Places]>(Out.sendFireArray);

  /** Sends pets to work, or merges a god pet with the pet in use. */
  static readonly sendGodPetWork = request<[merge: 0 | 1, pet: number, places?: Places]>(Out.sendGodPetWork);
  static readonly sendGodPetEquip = request<[slots: readonly number[]]>(Out.sendGodPetEquip);
  static readonly sendGodPetRaise = request<[op: GodPetOp, subType: number]>(Out.sendGodPetRaise);

  static readonly sendSpiritEquip = request<[pieces: readonly number[]]>(Out.sendSpiritEquip);
  static readonly sendSpiritSuit = request<[suit: number]>(Out.sendSpiritSuit);
  static readonly sendSpiritEvoReq = request<[kind: number]>(Out.sendSpiritEvoReq);
  static readonly treasureWeap = request<[group: number]>(Out.treasureWeap);
  static readonly treasureWing = request<[group: number]>(Out.treasureWing);
  static readonly sendKnifeTalent = request<[talent: number, skin: number]>(Out.sendKnifeTalent);
  static readonly sendWingTalent = request<[talent: number, skin: number]>(Out.sendWingTalent);
  static readonly sendTenMountSkillUpgrade = request(Out.sendTenMountSkillUpgrade);
  static readonly getTenmountMasterReward = request(Out.getTenmountMasterReward);
  static readonly getNineRankArgs = request<[rank: string]>(Out.getNineRankArgs);
  static readonly sendImmFireMoraY = request<[game: number, floor: number, mode: 0 | 1 | 2]>(
    Out.sendImmFireMoraY,
  );
  static readonly sendImmFireMoraTime = request(Out.sendImmFireMoraTime);
  static readonly sendImmFireMoraBuyCount = request(Out.sendImmFireMoraBuyCount);
  static readonly sendImmFireMoraClaim = request<[game: number]>(Out.sendImmFireMoraClaim);
  static readonly sendExclusiveUp = request<[op: 1 | 3, card: number]>(Out.sendExclusiveUp);

  // News

  private advanceHandler(lines: ByLine<Numbers>): void {
    byLine(lines, (type, skins) => this.oto(skins, App.imm.getImmInfoByType(type)?.advanceDict ?? {}));
    DispatcherManager.dispatch(GEvent.IMM_ADVANCE);
  }

  private fetterHandler(lines: Numbers): void {
    byLine(lines, (type, grade) => {
      const line = App.imm.getImmInfoByType(type);
      if (line) line.fetter = grade;
    });
    DispatcherManager.dispatch(GEvent.IMM_FETTER_UPDATE);
  }

  private evolutionHandler(nodes: Numbers): void {
    if (this.knowsEvolution) showEvoEff(nodes, PET);
    this.knowsEvolution = true;
    this.oto(nodes, App.imm.getImmInfoByType(PET)?.evoInfo ?? {});
    App.imm.updateCurPetSkill();
    DispatcherManager.dispatch(GEvent.PET_EVO_UPDATE);
  }

  /** Names that the player has given, by companion type and skin; after a renaming with its result. */
  private renameHandler({ names, code }: { names?: Record<string, string>; code?: number }): void {
    this.oto(names, App.imm._immRenameDict);
    if (names) DispatcherManager.dispatch(GEvent.IMM_RENAME_UPDATE);
    if (code !== undefined) DispatcherManager.dispatch(GEvent.IMM_RENAME_RESOULT, code);
  }

  private __tenMountWorshipInfo(body: Numbers): void {
    const told = Object.entries(body);
    if (!told.length) return;
    if (body.wc >= 0) mounts.tenMountkWc = body.wc;
    for (const [name, value] of told) {
      const [kind, mount] = name.split('_');
      if (kind === 'bwc') mounts.tenMountkWcount[mount] = value;
      if (kind === 'use') mounts.tenMountHavedWorship[mount] = value;
    }
    DispatcherManager.dispatch(GEvent.TENMOUNT_WORSHIP_INFO);
  }

  private __exclusiveUpHandler(body: Record<string, unknown>): void {
    if (!Object.keys(body).length) return;
    const {
      open = [],
      charge = {},
      award = {},
      cap,
      fans,
    } = body as {
      open?: readonly number[];
      charge?: Numbers;
      award?: Numbers;
      cap?: number;
      fans?: number;
    };
    if (cap) exclusive.curCap = int(cap);
    if (fans !== undefined) exclusive.fans = int(fans);
    for (const [name, card] of Object.entries(exclusive.tidDict)) {
      if (!card) continue;
      if (name in body) {
        card.grade = int(body[name] as number);
        card.getTime = int(award[name] ?? 0);
        card.chargeTime = int(charge[name] ?? 0);
        // One that was on sale stays known as such.
        if (open.map(String).includes(name)) card.open = true;
      }
      if (name in award) card.getTime = int(award[name]);
      if (name in charge) card.chargeTime = int(charge[name]);
    }
    DispatcherManager.dispatch(GEvent.EXCLUSIVE_INFO_UPDATE);
  }
}

function byLine<Told>(lines: ByLine<Told>, take: (type: number, told: Told) => void): void {
  for (const [type, told] of Object.entries(lines)) take(Number(type), told);
}
