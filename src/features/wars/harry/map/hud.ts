/*
 * Shows the state of the war over its map: the sects' scores and the time left, the heads of close
 * enemies with the throne, the row of nodes, and short notices of what was taken. The scores and
 * the notices follow events by themselves, while the heads and the nodes are filled from outside
 * through their update methods. A tap on a head or a node ends in choose, which sends the target
 * out as an event. The panels never change the fight themselves.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { toChars } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  Events,
  type Group,
  type Image,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import type { MonsterNodeHandler } from '#scene/fighters/MonsterNodeHandler';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { SidePanel } from '#widgets/base/SidePanel';
import { boxStates } from '../boxStates.ts';
import { boxScores, NodeType, type PlateNotice } from '../rules.ts';
import { emblemOf, sectColour, sectName } from '../sects.ts';
import { HarryHeadMapBtn, type Headed } from './HarryHeadMapBtn.ts';

/** A panel over the map, which nobody closes before the war is over. */
abstract class Panel extends SidePanel {
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }
}

interface SectScore {
  fid: number;
  score: number;
  /** The share of the best one, in percent. */
  share: number;
}

/** Above the fight: how the sects stand, the time left, and what the own score is good for. */
export class HarryMapFrame extends Panel {
  declare sectList: List;
  declare timeLab: Label;
  declare scoreLab: Label;
  declare boxBtn: Button;
  declare totalBtn: Button;
  /**
   * Bound to the list once; later updates replace its contents and never the collection itself.
   */
  private readonly sects = new ArrayCollection<SectScore>();

  constructor() {
    super('HarryMapFrame');
    this.horizontalCenter = 0;
    this.top = 30;
  }

  override initView(): void {
    this.sectList.dataProvider = this.sects;
  }

  override initEvent(): void {
    this.boxBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.HARRYBOX));
    this.totalBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.HARRYTOTAL));
    this.listen([GEvent.HARRY_SCORE_UPDATE, GEvent.HARRY_BOX_RES], this.initData);
    // The time runs on between two scores, so it has a beat of its own.
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    const { tsc = 0, sects = {} } = App.harry.harryScoreVo;
    // At least 1, so that no scores, or only zeros, don't lead to a division by zero. With a best
    // of 200, a sect at 50 gets a share of 25.
    const best = Math.max(1, ...Object.values(sects));
    this.sects.replaceAll(
      StaticData.MARTIALART_LIST.map((fid) => {
        // A sect that hasn't scored yet is listed all the same.
        const score = sects[fid] ?? 0;
        return { fid, score, share: (100 * score) / best };
      }),
    );
    // The first score in the list above the own one: with exactly 100 points the box for 100 is
    // already reached and the next one is named. Beyond the last there is only the plain number.
    const next = boxScores().find((score) => score > tsc);
    this.scoreLab.text = next ? Language.getString('harry8', tsc, next) : String(tsc);
    showDot(
      this.boxBtn,
      boxStates().some(({ state }) => state === 'claimable'),
    );
    this.updateTime();
  }

  private updateTime(): void {
    const { end = 0 } = App.harry.harryScoreVo;
    // Stays at zero once the end has passed, or as long as no end is known.
    this.timeLab.text = DateUtil.format2(Math.max(0, end - App.clock.serverSecond));
  }
}

export class HarrySectItem extends BaseItemRenderer<SectScore> {
  declare emblemImg: Image;
  declare shieldImg: Image;
  declare nameLab: Label;
  declare scoreLab: Label;
  declare proBar: ProgressBar;

  protected override draw({ fid, score, share }: SectScore): void {
    // Reset for the other sects, because the same row may be drawn again with another one.
    this.skinState = fid === App.playerVo.fid ? 'own' : undefined;
    this.emblemImg.source = emblemOf(fid);
    this.shieldImg.visible = fid === App.harry.defFid;
    this.nameLab.text = sectName(fid);
    this.nameLab.textColor = sectColour(fid);
    this.scoreLab.text = toChars(score);
    this.proBar.value = share;
  }
}

/**
 * Enemies beyond the fourth aren't shown.
 */
const HEADS = 4;

/** At the right: the enemies close to what is fought for, and the throne. A tap on one leads there. */
export class HarryRightMapFrame extends Panel {
  declare headGroup: Group;
  declare guardBtn: HarryHeadMapBtn;
  private heads: HarryHeadMapBtn[] = [];

  constructor() {
    super('HarryRightMapFrame');
    this.right = 4;
    this.top = 176;
  }

  override initView(): void {
    this.heads = Array.from({ length: HEADS }, () => this.headGroup.addChild(new HarryHeadMapBtn()));
    for (const head of [...this.heads, this.guardBtn]) {
      head.touchEnabled = true;
      // The data is read at the moment of the tap, since a head shows one enemy after another.
      head.addEventListener(Events.TOUCH_TAP, () => choose(head.data));
    }
    // All heads are hidden until the first enemies are handed over.
    this.updateData(null);
    this.guardBtn.isGuard = true;
  }

  /** `chosen` is the one whom the player has turned to. */
  updateData(enemies: readonly Headed[] | null, chosen?: number | string): void {
    // May be called before the skin is there, and the lines below need its parts.
    this.completeSkin();
    // Ids may be numbers or strings, so both sides are compared as strings. Nobody without an id
    // is ever marked.
    const isChosen = (who?: Headed | null) => !!who?.id && String(who.id) === String(chosen);
    this.guardBtn.selected = isChosen(this.guardBtn.data);
    for (const [place, head] of this.heads.entries()) {
      const enemy = enemies?.[place];
      // Taken out of the layout as well, so that an empty head leaves no gap.
      head.visible = head.includeInLayout = !!enemy;
      if (enemy) head.updateData(enemy);
      head.selected = isChosen(enemy);
    }
  }

  updateGuard(node: Headed & { nodeType?: number | string }): void {
    // The caller passes on every node, and only the throne has a head here.
    if (Number(node.nodeType) !== NodeType.GUARD) return;
    this.completeSkin();
    // Set before the update, which redraws the name from it; a tap and the mark need its id too.
    this.guardBtn.data = node;
    this.guardBtn.updateGuard(node);
  }

  override dispose(): void {
    // A second call would otherwise dispose the heads again.
    if (this.disposed) return;
    for (const head of this.heads) GObj.disposeObject(head);
    super.dispose();
  }
}

/** Below: what is fought for, from the attackers' banner to the throne. */
export class HarryBottomMapFrame extends Panel {
  declare nodeList: List;
  private readonly nodes = new ArrayCollection<BossNodeRecord>();

  constructor() {
    super('HarryBottomMapFrame');
    this.horizontalCenter = 0;
    this.bottom = 204;
  }

  override initView(): void {
    this.nodeList.dataProvider = this.nodes;
  }

  updateList(nodes: Readonly<Record<string, MonsterNodeHandler>>): void {
    // Nodes that have no record yet are left out.
    this.nodes.replaceAll(Object.values(nodes).flatMap(({ data }) => (data as BossNodeRecord) ?? []));
  }

  /** Something was hit. */
  updateData(_data: unknown): void {
    // Redraws the whole row from the records it already holds.
    this.nodes.refresh();
  }
}

const RELICS: Readonly<Record<number, string>> = {
  [NodeType.BANNER]: 'banners',
  [NodeType.GATE]: 'gate',
  [NodeType.GUARD]: 'pagoda',
};

export class HarryNodeItem extends BaseItemRenderer<BossNodeRecord> {
  declare nodeImg: Image;
  declare proBar: ProgressBar;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => choose(this.data));
  }

  protected override draw(data: BossNodeRecord): void {
    const { nodeType, camp, attr } = data;
    // Depends on which side the player is on, so the same gate looks like his own to one and like
    // the enemy's to another.
    const isOwn = camp === App.player.playerHandler?.data?.camp;
    this.skinState = isOwn ? 'own' : 'enemy';
    // A node of an unknown kind gets the picture of the gate.
    this.nodeImg.source = `relic/${RELICS[Number(nodeType)] ?? 'gate'}.png`;
    // In percent: 30 of 120 gives 25. A maxhp of zero is replaced by 1 to keep the division
    // possible.
    this.proBar.value = (100 * attr.lefthp) / (attr.maxhp || 1);
  }
}

/** Turns the player to somebody, or to something. */
function choose(who: { id?: number | string } | null): void {
  // An empty place has no id and is passed over. MapHarryObiter listens for this event and makes
  // the target its choice.
  if (who?.id) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, who);
}

const SHOWN = 2500;
const TAKEN = {
  [NodeType.BANNER]: 'harry_taken_banner',
  [NodeType.GATE]: 'harry_taken_gate',
  [NodeType.GUARD]: 'harry_taken_throne',
} as const;

/** Says what has been taken, and by whom. */
export class HarryPlateNoticeView extends Panel {
  declare nameLab: Label;
  declare descLab: Label;
  private said = 0;

  constructor() {
    super('HarryPlateNoticeView');
    this.horizontalCenter = 0;
    this.verticalCenter = -190;
    // The notice lies over the map and must not catch taps meant for what is below it.
    this.touchEnabled = this.touchChildren = false;
    this.visible = false;
  }

  override initEvent(): void {
    this.listen(GEvent.HARRY_PLATE_NOTICE, this.say);
  }

  private say({ name, fid, nodeType }: PlateNotice): void {
    // Numbers the notices, so that an old timer can't hide a newer one. If a second comes 1000
    // after the first, the first timer finds the count at 2 and does nothing, and the second
    // notice stays for its full time.
    const turn = ++this.said;
    this.visible = true;
    this.nameLab.text = `${name} · ${sectName(fid)}`;
    this.nameLab.textColor = sectColour(fid);
    this.descLab.text = Language.getString(TAKEN[nodeType as keyof typeof TAKEN]);
    later(this, SHOWN, () => {
      if (turn === this.said) this.visible = false;
    });
  }
}
