/*
 * Shows the evolution tree of one pet at a time and lets the player raise its nodes. The lineup
 * calls showPet with the chosen pet, which hands the nodes and arrows their data, picks a node
 * through goOn if the pet is another one, and ends in showNode. A change in the toggle group leads
 * to showNode as well. A node's place, counted from 1, ties everything together: it gives the
 * position in PLACES, the ends in ARROWS and, less 1, the index in the toggle group.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { canRaise, costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Image,
  type Label,
  parseMarkup,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { evolution } from '../core/growth/evolution.ts';
import type { ImmotalEvoVo } from '../core/ImmotalEvoVo.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { SKIN_EVENTS, skinScene } from '../skins/skinScene.ts';
import { canEvolve, evolvingPets, treeOf } from './evolvingPets.ts';
import { Direction, ImmEvoArrow } from './ImmEvoArrow.ts';
import { ImmEvoNode } from './ImmEvoNode.ts';
import { ImmTalentPopui } from './ImmTalentPopui.ts';

const { UP, RIGHT, DOWN } = Direction;

/** By the places of the picture, from 1 on: column and row. */
const PLACES = [
  [0, 1],
  [1, 1],
  [0, 0],
  [1, 0],
  [2, 0],
  [1, 2],
  [2, 2],
  [3, 2],
  [2, 1],
  [3, 1],
] as const;
/** Where they point, and the places that they join. */
const ARROWS = [
  [RIGHT, 3, 4],
  [RIGHT, 4, 5],
  [UP, 1, 3],
  [DOWN, 5, 9],
  [RIGHT, 1, 2],
  [RIGHT, 2, 9],
  [RIGHT, 9, 10],
  [DOWN, 2, 6],
  [UP, 8, 10],
  [RIGHT, 6, 7],
  [RIGHT, 7, 8],
] as const;
/** Of the picture, in pixels. */
const COLUMN = 113;
const ROW = 72;
const NODE = { width: 89, height: 46 };

/**
 * The width within which showPet centres a tree.
 */
const PAGE = 444;

/**
 * Reaches to the right edge of the rightmost node. A tree on places 1 to 5 ends in column 2, so it
 * is 2 * 113 + 89 = 315 wide. The 0 in Math.max covers an empty tree, which would otherwise give
 * -Infinity.
 */
const widthOf = (tree: readonly ImmotalEvoVo[]) =>
  Math.max(...tree.map(({ index }) => PLACES[index - 1]?.[0] ?? 0), 0) * COLUMN + NODE.width;

/**
 * Takes a place from 1 to 10 and has no fallback for others. Place 9 is column 2, row 1, so its
 * middle is at x 270.5 and y 95.
 */
const middleOf = (place: number) => {
  const [column, row] = PLACES[place - 1];
  return { x: column * COLUMN + NODE.width / 2, y: row * ROW + NODE.height / 2 };
};

/** The page on which pets evolve: a tree for each of them, whose nodes wait for those before them. */
export class ImmortalEvoView extends BaseUI {
  declare talentBtn: Button & { artImg: Image };
  declare itemList: LookLineup;
  declare evoGroup: Group;
  declare evoName: Label;
  declare attr: Label;
  declare cond: Label;
  declare condGroup: DisplayObject;
  declare costGroup: DisplayObject;
  declare costItems: CostLine;
  declare evoBtn: RaiseButton;
  declare skipBtn: Button;

  /**
   * Nodes and arrows are made once and reused for each pet. Those that a pet has no use for are
   * hidden.
   */
  private readonly nodes = PLACES.map(() => GObj.create(ImmEvoNode));
  private readonly arrows = ARROWS.map(() => GObj.create(ImmEvoArrow));
  private readonly places = new ToggleButtonGroup();
  /**
   * Set together with tree in showPet, so goOn and showNode work on the tree of this pet without
   * asking treeOf again.
   */
  private pet: ImmotalUpVo | undefined;
  private tree: ImmotalEvoVo[] = [];

  override initView(): void {
    this.talentBtn.artImg.source = 'icons/sign/sparkles.png';
    for (const [index, arrow] of this.arrows.entries()) {
      const [direction, from, to] = ARROWS[index];
      const [before, after] = [middleOf(from), middleOf(to)];
      // The order of the keys matters: status picks its picture by the way that direction has set.
      // With status first, an arrow to the right would still count as pointing up and take the
      // upright picture.
      Object.assign(arrow, {
        x: (before.x + after.x) / 2,
        y: (before.y + after.y) / 2,
        direction,
        status: 0,
      });
      this.evoGroup.addChild(arrow);
    }
    for (const [index, node] of this.nodes.entries()) {
      const { x, y } = middleOf(index + 1);
      Object.assign(node, { x: x - NODE.width / 2, y: y - NODE.height / 2 });
      this.evoGroup.addChild(node);
      // Added in the order of the places, so that selectedIndex is the place less 1. Both chosen
      // and goOn count on this.
      this.places.addToggleButton(node);
    }
    this.places.forceCallBack = true;
  }

  override initEvent(): void {
    this.places.addEventListener(Events.CHANGE, this.showNode, this);
    // The pet is read at the tap and not when the listener is added, so the popup gets the talent
    // of the pet then on show.
    this.talentBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, ImmTalentPopui, null, Number(this.pet?.temp.p7)),
    );
    this.skipBtn.addEventListener(Events.TOUCH_TAP, () => this.goOn());
    const look = companionBy(MasterType.PET);
    if (!look) throw new Error('Nobody brings the pets');
    this.itemList.follow({
      look,
      growth: look.raise,
      listed: evolvingPets,
      show: (pet) => this.showPet(pet),
      // Runs for a pet's card and not for the chosen pet, so it asks treeOf itself. Four finished
      // nodes of ten put 4 and 10 into the text.
      card: ({ subType }) => {
        const tree = treeOf(subType);
        const done = tree.filter(({ isFinish }) => isFinish).length;
        return { grade: Language.getString('public022', done, tree.length), dot: canEvolve(subType) };
      },
    });
    this.listen(SKIN_EVENTS, () => this.itemList.update());
  }

  override removeEvent(): void {
    this.places.dispose();
  }

  /**
   * Undefined while nothing is selected, as nodes[-1] doesn't exist, and for a place that the tree
   * leaves empty.
   */
  private get chosen(): ImmotalEvoVo | undefined {
    return this.nodes[this.places.selectedIndex]?.data;
  }

  /** Runs with a pet that is chosen, and whenever something about it has changed. */
  private showPet(pet: ImmotalUpVo): void {
    // Has to be compared before this.pet is replaced. For the same pet the selection stays, so an
    // update doesn't take the player away from the chosen node.
    const isOther = pet !== this.pet;
    const look = companionBy(MasterType.PET);
    this.pet = pet;
    this.tree = treeOf(pet.subType);
    if (look) setScene(this, skinScene(look, pet));
    showPart(this.talentBtn, !!TemplateManager.getAttriTempsById(Number(pet.temp.p7)));
    const at = (place: number) => this.tree.find(({ index }) => index === place);
    // Comes before goOn and showNode, because chosen reads the data of the node and would
    // otherwise find that of the pet before.
    for (const [index, node] of this.nodes.entries()) node.data = at(index + 1);
    for (const [index, arrow] of this.arrows.entries()) {
      const [, from, to] = ARROWS[index];
      const [preVo, nextVo] = [at(from), at(to)];
      // An arrow with an end missing is hidden here, as its data setter would merely keep the old
      // picture.
      arrow.visible = !!preVo && !!nextVo;
      arrow.data = { preVo, nextVo };
    }
    // A tree 315 wide starts at (444 - 315) / 2 = 64.5. One that reaches column 3 is 428 wide and
    // starts at 8.
    this.evoGroup.left = (PAGE - widthOf(this.tree)) / 2;
    if (isOther) this.goOn();
    this.showNode();
  }

  /** Chooses a node that can go on now, or else the first that isn't finished. */
  private goOn(): void {
    // If neither search finds a node, as in a finished tree, the last entry of the tree is taken.
    const { tree } = this;
    const next =
      tree.find(({ evoId }) => canRaise(evolution, evoId)) ??
      tree.find(({ isFinish, preNode }) => !isFinish && preNode.every((before) => before.isFinish)) ??
      tree.at(-1);
    // A node at place 4 gives index 3. An empty tree gives -1, which selects nothing.
    this.places.selectedIndex = (next?.index ?? 0) - 1;
  }

  private showNode(): void {
    const { chosen, tree } = this;
    if (!chosen) return;
    const { upgradeTemp, curPro, maxPro, evoId, isFinish, preNode } = chosen;
    const texts = {
      evoName: Language.getString('immevo3', upgradeTemp?.desc ?? '', curPro, maxPro),
      attr: TemplateManager.getAttriTempsById(upgradeTemp?.attrid ?? 0)?.desc ?? '',
      cond: preNode.length
        ? preNode
            .map((before) =>
              Language.getString('immevo5', before.isFinish ? Color.B_S : Color.C_S, before.condString),
            )
            .join(' ')
        : Language.getString('public030'),
    };
    // The keys of texts are the names of the label fields, so a key without such a label would
    // fail here.
    for (const [label, text] of Object.entries(texts))
      this[label as keyof typeof texts].textFlow = parseMarkup(text);
    showPart(this.condGroup, preNode.length > 0);
    showPart(this.costGroup, !isFinish);
    this.costItems.cost = costOf(evolution, evoId, curPro);
    this.evoBtn.raise(evolution, evoId);
    // One of the two buttons shows at a time. In a tree that is finished throughout there is
    // nothing to skip to, so the raise button stays.
    const goesOn = isFinish && tree.some((other) => !other.isFinish);
    showPart(this.skipBtn, goesOn);
    showPart(this.evoBtn, !goesOn);
  }
}
