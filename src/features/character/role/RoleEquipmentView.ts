/*
 * Shows the player's figure, worn gear, main attributes and power. initView builds the gear cells,
 * the figure and the masters; initEvent ties each update event to the refresh of the part it
 * concerns; initData runs all refreshes and then the guide steps that point at buttons. The
 * refreshes read App anew each time, so no player data is kept here, and equipDir is the way from
 * a kind of piece to its cell.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { sendOnce } from '#core/net/sendOnce';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { GuideConst } from '#core/tables/GuideConst';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  Ease,
  Events,
  type Group,
  type Label,
  type List,
  Tween,
} from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { FigureView } from '#widgets/figure/FigureView';
import { guide } from '../skills/guide.ts';
import { MasterEquiItem } from './MasterEquiItem.ts';
import { RoleEquipItem } from './RoleEquipItem.ts';
import { roleDoors } from './roleDoors.ts';

const FIGURE_SCALE = 1.25;
/** What the page shows of the attributes. */
const SHOWN = ['hp', 'atk', 'atkmax', 'def', 'dodge', 'crit'];
/** How long the power runs up to its new value. */
const RISE = 600;

const { STEP_1, STEP_2 } = GuideConst;

/** The player's figure between the worn gear, and the ways to all that makes it stronger. */
export class RoleEquipmentView extends BaseUI {
  declare nameLab: Label;
  declare levelLab: Label;
  declare fightView: PowerView;
  declare figureGroup: Group;
  declare equipGroup: Group;
  declare attrList: List;
  declare oneKeyIntensifyBtn: Button;
  declare meridianBtn: Button;
  declare titleBtn: Button;
  declare gatherBtn: Button;
  declare foodBtn: Button;
  declare bigSkillBtn: Button;
  declare suitBtn: Button;
  declare godSuitBtn: Button;
  declare runeBtn: Button;
  declare cpRingBtn: Button;
  declare prestigeBtn: Button;
  declare rankBtn: Button;
  declare otherEquipBtn: Button;
  declare lanternBtn: Button;
  declare specialEquipLeftItem: Button;
  declare specialEquipRightItem: Button;
  declare masterGroup: Group;
  /** The masters who reward raising all gear together. */
  specialEquipArrMortal: MasterEquiItem[] = [];
  /** The places for gear, by the kind of piece. */
  equipDir: Record<number, RoleEquipItem> = {};
  private _figureView!: FigureView;

  override initView(): void {
    // Each cell gets its kind on creation, because RoleEquipItem picks the picture of the empty
    // place by it. The same kind is its key in equipDir, where updateEquipment looks for the
    // pieces to put in.
    for (const sonType of GoodsSonList.EQUIP_TYPE_ARRAY)
      this.equipDir[sonType] = this.equipGroup.addChild(GObj.create(RoleEquipItem, sonType));
    this._figureView = this.figureGroup.addChild(GObj.create(FigureView));
    this._figureView.scaleX = this._figureView.scaleY = FIGURE_SCALE;
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
    this.showMasters();
  }

  override initEvent(): void {
    this.oneKeyIntensifyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.updateEquipment);
    // The level label is written in updateEquipment as well, so a new level runs the same refresh
    // as new goods.
    this.listen(GEvent.LEVEL_CHANGE, this.updateEquipment);
    this.listen(GEvent.PLAYER_MODEL_CHANGE, this.updateFigure);
    this.listen(GEvent.PLAYER_ATTR_UPDATE, this.updateAttributes);
    this.listen(GEvent.TOTAL_FIGHT_CHANGE, this.__totalFightChangeHandler);
    new Doors(this, roleDoors);
  }

  override initData(): void {
    // The power is set at once when the page fills; only a later TOTAL_FIGHT_CHANGE makes it run
    // up.
    this.fightView.update(App.player.totalCap);
    this.updateFigure();
    this.updateAttributes();
    this.updateEquipment();
    const { TYPE_ROLE, TYPE_ROLE_ROLETENDO_UPGRADE, COLLECT_EQUIP, STORE_IMM_SUIT, TYPE_BIG_SKILL } =
      GuideConst;
    guide.execute(TYPE_ROLE, STEP_1, this.oneKeyIntensifyBtn);
    guide.execute(TYPE_ROLE_ROLETENDO_UPGRADE, STEP_1, this.meridianBtn);
    guide.execute(COLLECT_EQUIP, STEP_1, this.oneKeyIntensifyBtn, this.gatherBtn);
    guide.execute(STORE_IMM_SUIT, STEP_1, this.godSuitBtn);
    guide.execute(TYPE_BIG_SKILL, STEP_1, this.bigSkillBtn);
  }

  override removeEvent(): void {
    guide.execute(GuideConst.TYPE_SPECIFIC_GUIDE, STEP_2);
  }

  /** The power on show; it runs up to the true one. */
  get shownPower(): number {
    return this.fightView.fightCap;
  }

  /**
   * The tween in __totalFightChangeHandler writes to this property by name at each step, starting
   * from what the getter returns. Renaming it means changing the tween too.
   */
  set shownPower(power: number) {
    this.fightView.update(power);
  }

  /** They stand here once the forge has opened. */
  private showMasters(): void {
    // Asked from initView only. If the chapter is reached while the page stands, the data
    // refreshes do not add the masters.
    if (!App.uiset.isRegistered(UIConst.STORE) || standing.chapter() < StaticData.STORE_CH) return;
    for (const key of UpgradeAttrSonType.MORTAL_TYPE_ARRAY) {
      const item = this.masterGroup.addChild(GObj.create(MasterEquiItem));
      item.master = key;
      this.specialEquipArrMortal.push(item);
    }
  }

  /**
   * Refreshes name, level and all cells, then the dot and the guide, which both follow from
   * whether the bag holds something better.
   */
  private updateEquipment(): void {
    this.nameLab.text = App.playerVo.name;
    this.levelLab.text = Language.getString('public013', App.playerVo.grade);
    // Object keys are strings, hence Number(sonType). Each cell takes the first piece of its kind;
    // from an empty list it gets undefined, which RoleEquipItem treats as an empty place and shows
    // the slot picture.
    for (const [sonType, cell] of Object.entries(this.equipDir))
      [cell.data] = App.goods.getGoodsListByBagAndType(Bag.EQUIPMENT, Number(sonType));
    const hasBetter = RedPointUtils.checkMoreEquipRedPoint();
    showDot(this.oneKeyIntensifyBtn, hasBetter);
    // With nothing better to wear, the step gets null in place of the button, so it does not point
    // at a tap that would only bring a message.
    guide.execute(
      GuideConst.ROLE_GATHER_EQUIP,
      STEP_1,
      hasBetter ? this.oneKeyIntensifyBtn : null,
      this.gatherBtn,
    );
  }

  private updateAttributes(): void {
    const { playerAttrsInfo } = App.player;
    // The order of SHOWN is the order of the rows. An attribute the player lacks counts as 0, and
    // fractions are cut off before formatting: 12.9 becomes 12.
    const rows = SHOWN.map((name) => ({
      attrName: PlayerAttribute.ATTR_NAMES[name],
      attrValue: NumberUtil.goodsCount(Math.trunc(playerAttrsInfo[name] ?? 0)),
      textColor: Color.F,
    }));
    this.attrList.dataProvider = new ArrayCollection(rows);
  }

  private updateFigure(): void {
    const { sex, b, w, wing, spirit, ring } = App.playerVo;
    const look = Object.assign(new RoleVO(), { sex: sex || StaticData.SEX_BOY, b, w, wing });
    this._figureView.updatePart(look.b, AvatarConsts.PART_BODY);
    this._figureView.updatePart(look.w, AvatarConsts.PART_WEAPON);
    this._figureView.updatePart(look.wing, AvatarConsts.PART_WING);
    // The names part ways here: spirit fills the soul part and ring the cloak part.
    this._figureView.updatePart(spirit, AvatarConsts.PART_SOUL);
    this._figureView.updatePart(ring, AvatarConsts.PART_CLOAK);
  }

  private __totalFightChangeHandler(): void {
    // Without this, a second change within the 600 milliseconds would leave two tweens writing to
    // shownPower in turn. The new run starts from the number on show: if the way from 1000 to 2000
    // is cut short at 1750, it goes on from 1750 to the new total.
    Tween.removeTweens(this);
    Tween.get(this).to({ shownPower: App.player.totalCap }, RISE, Ease.quadOut);
  }

  private __oneKeyHandler(): void {
    // Asks the same rule as the dot, so a tap on the button without a dot brings a message and
    // sends no request.
    if (RedPointUtils.checkMoreEquipRedPoint())
      sendOnce(this, () => App.goods.onekeyWearEquip(), GEvent.EQUIP_BAG_UPDATE);
    else msgTip(Language.getString('role_best_worn'));
  }
}
