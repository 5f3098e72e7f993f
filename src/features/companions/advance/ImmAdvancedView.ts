/*
 * Lets the player pick a skin of one companion type and shows how far it has advanced, what the
 * next advance brings and costs, and which of its skills are awake. A subclass supplies the type,
 * and the companion and its advance growth are looked up from that on demand. The lineup drives
 * the page: it takes its skins from `listed` and hands the chosen one to `itemSelected`, which
 * fills the parts below it. Events about skins make the lineup update.
 */
import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf } from '#core/growth/raiseState';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { SKIN_EVENTS, skinPower, skinScene } from '../skins/skinScene.ts';
import './ImmortalAdvanSkillItem.ts';
import type { WakeSkill } from './wakeSkills.ts';

/** By the advances of a skin, how far its skills have woken, in percent. */
const wakeProInfos: readonly number[] = [0, 20, 40, 60, 80, 100];
/**
 * It is also the fallback for counts beyond the table. The bar sets the reached percentage against
 * that of the skin's last advance: 2 of 4 advances give 40 * 100 / 80 = 50, and 3 of 3 fill it.
 */
const FULL = 100;

/** The page on which the skins of a companion advance, and wake a skill each time. */
export abstract class ImmAdvancedView extends BaseUI {
  declare itemList: LookLineup;
  declare wakeProgress: ProgressBar;
  declare skillGroup: List;
  declare nowNext: NowNext;
  declare costGroup: CostLine;
  declare activDesc: Label;
  declare actLab1: Label;
  declare advancedBtn: RaiseButton;

  /** The companion type. */
  protected abstract readonly _type: number;
  private readonly skills = new ArrayCollection<WakeSkill>([]);

  override initView(): void {
    this.skillGroup.dataProvider = this.skills;
    // The bar only shows how far the skills are.
    this.wakeProgress.labelFunction = () => '';
  }

  override initEvent(): void {
    // Both getters throw for a type without a companion or without advances, so such a page fails
    // here, before it subscribes to anything.
    const { row, growth } = this;
    this.itemList.follow({
      look: row,
      growth,
      listed: () => this.listed(),
      show: (skin) => this.itemSelected(skin),
    });
    this.listen(SKIN_EVENTS, () => this.itemList.update());
  }

  private get row(): Companion {
    const row = companionBy(this._type);
    if (!row) throw new Error(`Nobody brings the companion ${this._type}`);
    return row;
  }

  private get growth(): Growth {
    const { advance } = this.row;
    if (!advance) throw new Error(`The companion ${this._type} does not advance`);
    return advance;
  }

  /**
   * Goes from the upgrade templates to the player's records, so a skin without a template is left
   * out, as is a template without a record. Missing tables give an empty list. `filter` has
   * already made a new array, so sorting in place leaves the shared data alone.
   */
  private listed(): ImmotalUpVo[] {
    const { upDict } = App.imm.getImmInfoByType(this._type) ?? {};
    const templates = App.imm.getUpgradetemps(this._type) ?? [];
    return templates
      .flatMap(({ tid }) => upDict?.[UpgradeTemplate.getSubTypeByTid(tid)] ?? [])
      .filter(({ hide }) => !hide)
      .sort((a, b) => UpgradeTemplate.sortUpHandler2(a, b));
  }

  private itemSelected(skin: ImmotalUpVo): void {
    const { row, growth, _type } = this;
    const { subType, grade } = skin;
    // Two counts are at work here: `grade` tells whether the skin is owned (0 means not yet),
    // `immAdvan` how often it has advanced.
    const immAdvan = App.imm.getWakeGrade(_type, subType);
    const top = growth.top(subType);
    const isTop = immAdvan >= top;
    const advanced = attributesAt(growth, subType, immAdvan)?.p1 ?? 0;
    setScene(this, {
      ...skinScene(row, skin),
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: skinPower(row, skin) + advanced,
    });
    // The names shift by one level: in a `WakeSkill`, `subType` is the companion type and
    // `sonType` the skin. Grades count from 1, so a skill is awake once `immAdvan` has reached its
    // grade.
    this.skills.replaceAll(
      Array.from({ length: top }, (_, index) => ({ subType: _type, sonType: subType, grade: index + 1 })),
    );
    // It is as long as there are skills on it.
    this.wakeProgress.value = ((wakeProInfos[immAdvan] ?? FULL) * FULL) / (wakeProInfos[top] ?? FULL);
    this.nowNext.follow(growth, subType, { attack: attackMean });
    this.advancedBtn.raise(growth, subType);
    // The price is asked for with the count already reached: at 2 it is that of the third advance.
    this.costGroup.cost = costOf(growth, subType, immAdvan);
    // The conditions of the three parts exclude one another, so their shared line shows the cost,
    // the note for the last advance, or the note for a skin not yet owned.
    showPart(this.costGroup, grade > 0 && !isTop);
    this.activDesc.text = Language.getString('imm21');
    showPart(this.activDesc, isTop);
    this.actLab1.text = Language.getString('public010');
    showPart(this.actLab1, !grade && !isTop);
  }
}
