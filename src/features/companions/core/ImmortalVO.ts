import { App } from '#core/App';
import { LINES, stepOf } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type PartRecords, partRecords } from '#core/growth/partRecords';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { zup } from '#core/zup';
import { ImmotalEvoVo } from './ImmotalEvoVo.ts';
import { ImmotalUpVo } from './ImmotalUpVo.ts';

type Numbers = Record<string, number>;

/** A companion type: how far it is, the skin in use, and all skins by their sub types. */
export class ImmortalVO {
  grade = 0;
  /** All experience. */
  gp = 0;
  /** Its fighting power. */
  cap = 0;
  /** The skin that everybody sees. */
  use = 0;
  /** Ordinary pills. */
  snum = 0;

  // Percentage pills; a screen takes the field of its own companion type.
  snum41 = 0;
  snum43 = 0;
  snum45 = 0;
  snum47 = 0;
  snum91 = 0;
  snum124 = 0;
  snum157 = 0;

  // Power that comes from elsewhere and is told with the weapon or the wings.
  soldier_cap = 0;
  wing_cap = 0;
  nine_cap = 0;
  demon_cap = 0;
  magic_wing_cap = 0;

  readonly sgradeDict: Numbers = {};
  readonly scapDict: Numbers = {};
  readonly capDict: Numbers = {};
  readonly snumDict: Numbers = {};
  readonly stempDict: Record<string, UpgradeTemp | undefined> = {};
  /** How far its skills are, by their places from 1 to 7. */
  readonly fereSkill: Numbers = {};
  /** How far its skins have advanced. */
  readonly advanceDict: Numbers = {};
  /** What all stars together have brought. */
  fetter = 0;
  /** The server has told of it. */
  dataInitDone = false;

  /** How far the nodes of the evolution are, by `evoId`. */
  readonly evoInfo: Numbers = {};
  /** The evolution trees: by skin, and by the sub type of the node. */
  readonly evoNode: Record<string, Record<string, ImmotalEvoVo>> = {};
  readonly evoMasterType: number | undefined;

  readonly upDict: Record<string, ImmotalUpVo>;
  /** The skins by their steps. */
  readonly upList: Record<number, ImmotalUpVo[]> = {};
  readonly skins: PartRecords<ImmotalUpVo>;

  constructor(readonly immType: number) {
    const line = LINES[immType];
    this.evoMasterType = line?.evolution;
    this.skins = partRecords(line?.skins ?? 0, ImmotalUpVo, { maxType: immType, step: 0 });
    this.upDict = this.skins.bySubType;
    for (const skin of this.skins.all) {
      const { temp, subType } = skin;
      const step = stepOf(immType, subType);
      // Pets that evolve are ordinary ones otherwise.
      skin.step = immType === MasterType.PET && step === 1 ? 0 : step;
      this.stempDict[subType] = temp;
      this.upList[skin.step] ??= [];
      this.upList[skin.step].push(skin);
      if (this.evoMasterType && Number(temp.p3)) this.initEvoNode(Number(temp.p3), subType);
    }
  }

  /** Its own percentage pills. */
  get pctPills(): number {
    return (this as unknown as Record<string, number | undefined>)[`snum${this.immType}`] ?? 0;
  }

  /** What the player has done for partners who fight by themselves. */
  get studies(): Numbers {
    return App.imm.immBattleInfo.battleHimeActiveInfo;
  }

  /** How many ordinary pills the companion may eat: so many for each grade of a skin. */
  get maxPill(): number {
    return Object.entries(this.sgradeDict).reduce(
      (sum, [skin, grade]) => sum + (Number(this.stempDict[skin]?.p1) * grade || 0),
      0,
    );
  }

  /** All skins that the server has told of. */
  get openSkinTypes(): string[] {
    return Object.keys(this.sgradeDict);
  }

  /** Builds the evolution tree of a skin from its root. */
  initEvoNode(evoType: number, skin: number): void {
    this.createNode(evoType, skin);
  }

  /** A node of a skin's tree, linked with those around it; nothing where it has no template. */
  createNode(evoType: number, skin: number): ImmotalEvoVo | undefined {
    this.evoNode[skin] ??= {};
    const tree = this.evoNode[skin];
    if (tree[evoType]) return tree[evoType];
    const evoMasType = this.evoMasterType ?? 0;
    const temp = TemplateManager.upgradeTempCate?.getTempByParams(evoMasType, evoType, 1);
    if (!temp) {
      zup.warn(`The evolution ${evoType} of skin ${skin} has no template`);
      return undefined;
    }
    const node = Object.assign(new ImmotalEvoVo(), {
      index: Number(temp.p2) || 0,
      evoType,
      immSonType: skin,
      immMasType: this.immType,
      evoMasType,
    });
    // Neighbours name each other: it must be known before they are made.
    tree[evoType] = node;
    const linked = (names: unknown) =>
      parseNotation(names, 'numbers').flatMap((type) => this.createNode(type, skin) ?? []);
    node.preNode.push(...linked(temp.p5));
    node.nextNode.push(...linked(temp.p6));
    return node;
  }
}
