/*
 * Shows the lineup of gods and, below it, the page of the chosen one: his culture, gear and popups
 * if he has come, or how to get him if he hasn't. The lineup is in charge of the choice and hands
 * a record to show, which stores god and template and redraws the page. Data events therefore
 * update the lineup rather than the page itself. The popup buttons read the stored god at the
 * moment of the tap, so show has to store him before they are of use.
 */
import { App } from '#core/App';
import { costToNext } from '#core/growth/pointsProgress';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { subTypesOf } from '../core/forms.ts';
import { godTemplate } from '../core/gods.ts';
import { godCulture, godCultureAll, godSteps } from '../core/growth/gods.ts';
import { godFigures, listedGods } from '../core/lineup.ts';
import type { WornPiece } from './EquipItem.ts';
import './EquipItem.ts';
import { godScene } from './godScene.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

const { GOD_EQUIPMENT } = MasterType;

/** Where gods are taught and dressed. The popups of their skill, their masters and their artifacts open from here. */
export class GroomView extends BaseUI {
  declare itemList: LookLineup;
  declare equipList: List;
  declare skillBtn: EntryButton;
  declare artifactBtn: EntryButton;
  declare attrBtn: EntryButton;
  declare masteBtn: EntryButton;
  // Of a god who has come
  declare activateGroup: DisplayObject;
  declare lvLab: Label;
  declare progressBar: LevelBar;
  declare nowNext: NowNext;
  declare cultureBtn: RaiseButton;
  declare oneKeyCultureBtn: RaiseButton;
  declare costLine: CostLine;
  // Of one who hasn't
  declare noneGroup: DisplayObject;
  declare noneLab: Label;
  declare activateBtn: RaiseButton;

  /**
   * One entry for each kind of gear that has a template, with the chosen god as its subType.
   */
  private readonly pieces = new ArrayCollection<WornPiece>([]);
  /** The chosen god, and his template. */
  private gType = 0;
  /**
   * Undefined until the lineup has shown its first god.
   */
  private temp: UpgradeTemp | undefined;

  override initView(): void {
    this.equipList.dataProvider = this.pieces;
    this.skillBtn.artImg.source = 'icons/sign/angel-outfit.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.masteBtn.artImg.source = 'icons/sign/laurel-crown.png';
  }

  override initEvent(): void {
    // The lineup gets everything it needs as callbacks: the order of the gods, what to do with a
    // choice, and the dot of a card. A god with a grade gets the dot for anything due on his page,
    // one without a grade the dot for being ready to come.
    const { godwill } = App;
    this.itemList.follow({
      look: godFigures,
      growth: godCulture,
      // sortByGrade reads the template as currTemp while the lineup calls it temp, so both sides
      // are copied with the extra name just for the comparison.
      listed: () =>
        listedGods().sort((a, b) =>
          godwill.sortByGrade({ ...a, currTemp: a.temp }, { ...b, currTemp: b.temp }),
        ),
      show: (god) => this.show(god),
      card: ({ temp, grade }) => ({
        dot: grade ? RedPointUtils.checkTopRed(temp) : RedPointUtils.checkGodWillActivate(temp),
      }),
    });
    // record is a function so that it runs at the tap. A plain value would be taken here, once,
    // before a god is chosen.
    const open = (button: Button, popup: string, record: () => unknown) =>
      button.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(UIConst.GOD_WILL, popup, record()));
    // The button hides when its popup isn't registered, since a tap would have nothing to open.
    showPart(this.skillBtn, App.ui.hasPopup('GodWillSkillPopUI'));
    open(this.skillBtn, 'GodWillSkillPopUI', () => true);
    open(this.artifactBtn, 'GodArtifactPopUI', () => this.temp);
    open(this.masteBtn, 'GodWillTipPopUi', () => ({ skillType: this.gType }));
    open(this.attrBtn, 'AttrPopui', () => this.attributes());
    this.listen([GEvent.GOD_WILL_INFO, GEvent.GOD_WILL_EQUIP_INFO, GEvent.GOD_ARTIFAC_INFO], () =>
      this.itemList.update(),
    );
    // The button for a single gift never reports itself as due; the one for a whole grade does
    // that, by its own rule in showCulture.
    this.cultureBtn.isDue = () => false;
    dots(this, {
      on: this.skillBtn,
      rule: () => RedPointUtils.checkGodWillSkillUp(),
      events: [GEvent.GOD_WILL_SKILL_INFO, GEvent.GOD_WILL_INFO],
    });
  }

  /** Opens on the furthest god, unless another one is named. */
  override preData(god?: number): void {
    if (god) this.itemList.select(god);
  }

  private show(record: LookRecord): void {
    const { subType: god, temp, grade } = record;
    const { godwill } = App;
    // Stored first, because the popup buttons and attributes read these fields and not the record.
    Object.assign(this, { gType: god, temp });
    setScene(this, godScene(record));
    // The template comes from the piece, but subType is the god: the entry says whose gear it is,
    // not which kind.
    const worn = subTypesOf(GOD_EQUIPMENT).flatMap((piece) => {
      const currTemp = godTemplate(GOD_EQUIPMENT, piece);
      return currTemp ? { currTemp, subType: god } : [];
    });
    // An entry holds only a template and the god, so for the same god the list would come out the
    // same and is left alone. At first the list is empty, its first entry is undefined, and it
    // gets filled.
    if (this.pieces.getItemAt(0)?.subType !== god) this.pieces.replaceAll(worn);
    showPart(this.activateGroup, grade > 0);
    showPart(this.noneGroup, !grade);
    showPart(this.attrBtn, grade > 0);
    // A missing or unreadable p3 becomes 0, which means no artifact: the button hides and the dot
    // stays off.
    const artifact = Number(temp.p3) || 0;
    showPart(this.artifactBtn, grade > 0 && !!artifact && App.ui.hasPopup('GodArtifactPopUI'));
    showPart(this.masteBtn, grade > 0 && App.ui.hasPopup('GodWillTipPopUi'));
    this.artifactBtn.artImg.source = IconManager.getGodArtifactSkillIcon(String(artifact));
    showDot(this.artifactBtn, !!artifact && RedPointUtils.checkGodArtifac(artifact));
    this.masteBtn.label = Language.getString('465', godwill.masterDic[god] ?? 0);
    showDot(this.masteBtn, RedPointUtils.checkGodWillMaster(god));
    // Grade 0 is the mark of a god who hasn't come. Only the half of the page that is visible gets
    // filled.
    if (grade) this.showCulture(god, temp);
    else {
      this.noneLab.text = Language.getString(temp.hide ? 'gods_hidden' : 'gods_answers');
      const { is } = this.activateBtn.raise(godSteps, god);
      // Set after raise, whose answer decides it: while the step is closed the button speaks of
      // calling, otherwise of activating.
      this.activateBtn.label = Language.getString(is === 'closed' ? 'gods_call' : 'godwill04');
    }
  }

  private showCulture(god: number, temp: UpgradeTemp): void {
    this.lvLab.text = Language.getString('godwill31', App.godwill.gwGradeDic[god] ?? 0);
    this.progressBar.follow(godCulture, god);
    this.nowNext.follow(godCulture, god);
    // The rule holds on to this god's template, so it is set anew for each god shown, and before
    // raise is called.
    this.oneKeyCultureBtn.isDue = () => RedPointUtils.checkGodWillGroom(temp);
    const { is } = this.oneKeyCultureBtn.raise(godCultureAll, god);
    this.cultureBtn.raise(godCulture, god);
    this.costLine.cost = costToNext(godCulture, god);
    // At the top grade there is nothing left to pay for, so both buttons and the cost go. They
    // come back when a god below the top is chosen.
    for (const part of [this.cultureBtn, this.oneKeyCultureBtn, this.costLine]) showPart(part, is !== 'top');
  }

  /** All that the chosen one gives. */
  private attributes() {
    const { godwill } = App;
    // groomAttr is asked for one group at a time and its answer is keyed by that group, hence the
    // second index. A group without an answer is passed on as undefined, next to the attributes of
    // the artifact.
    const groups = ([1, 2] as const).map((group) => godwill.groomAttr(this.gType, group)?.[group]);
    return AttributeUtil.multiAttrAdd2([...groups, godwill.godArtifactAttr(this.gType, 1)]);
  }
}
