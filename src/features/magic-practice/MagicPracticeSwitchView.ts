/*
 * Switches one area between the main path and the branch stages. The toggle group holds the
 * choice, and its change event puts the fitting page into pageGroup. Pages are built when first
 * needed and then kept; all branch stages share a single MagicStageView, which is told by preData
 * which of them to show.
 */
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { Events, type Group, type ToggleButton, ToggleButtonGroup } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { stageName } from './growth.ts';
import { branchStages } from './MagicPracticeManager.ts';
import { MagicPracticeView } from './MagicPracticeView.ts';
import { MagicStageView } from './MagicStageView.ts';

/**
 * Button 1, at index 0, is the main path; the button at index n from 1 on belongs to
 * branchStages()[n - 1].
 */
const BUTTONS = [1, 2, 3, 4, 5] as const;

/** The main path and the branch stages. One page serves all of these. */
export class MagicPracticeSwitchView extends BaseUI {
  declare stageBtn1: ToggleButton;
  declare stageBtn2: ToggleButton;
  declare stageBtn3: ToggleButton;
  declare stageBtn4: ToggleButton;
  declare stageBtn5: ToggleButton;
  declare pageGroup: Group;
  private readonly toggles = new ToggleButtonGroup();
  private mainView: MagicPracticeView | undefined;
  private stageView: MagicStageView | undefined;

  override initView(): void {
    // The main path comes first, so that labels line up with the buttons. A button without a stage
    // gets an empty label.
    const labels = [Language.getString('magic_practice51'), ...branchStages().map(stageName)];
    for (const [index, number] of BUTTONS.entries()) {
      const button = this[`stageBtn${number}`];
      button.label = labels[index] ?? '';
      this.toggles.addToggleButton(button);
    }
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGE, this.showPage, this);
    const events = [
      ...[GEvent.MAGIC_PRACTICE_UPDATE, GEvent.MAGIC_PRACTICE_STAGE_UPDATE],
      ...[GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE],
    ];
    const main = anyRed(
      'checkMPracticeSeparateRedPoint',
      'checkMPracticePillRedPoint',
      'checkMPracticeReikiRedPoint',
    );
    const branches = branchStages().map((stage) => () => RedPointUtils.checkMPraceiceStageRedPoint(stage));
    // Rules are matched to buttons by position, main path first. There must not be more rules than
    // entries in BUTTONS, or a rule would have no button.
    dots(
      this,
      ...[main, ...branches].map((rule, index) => ({ on: this[`stageBtn${BUTTONS[index]}`], rule, events })),
    );
  }

  override initData(): void {
    if (this.toggles.selectedIndex < 0) this.toggles.selectedIndex = 0;
  }

  /** Callers may name a stage: 0 is the main path. */
  override preData(page?: unknown): void {
    // The in operator tests indexes, not the numbers in the list: 0 to 4 pass, while 5 or a
    // missing page, which becomes NaN, leaves the choice alone.
    if (Number(page) in BUTTONS) this.toggles.selectedIndex = Number(page);
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    // A page that is switched away is no child of pageGroup any more, so both are disposed by
    // hand. Either may never have been built.
    this.mainView?.dispose();
    this.stageView?.dispose();
    super.dispose();
  }

  private showPage(): void {
    const { selectedIndex: index } = this.toggles;
    if (index < 0) return;
    // For the main path this reads index -1, finds nothing, and so leads to the main view.
    const stage = branchStages()[index - 1];
    this.pageGroup.removeChildren();
    if (stage) {
      this.stageView ??= new MagicStageView();
      // Told before it is added: a new view just keeps the number until it is set up, and one
      // already set up redraws itself at once.
      this.stageView.preData(stage);
    } else this.mainView ??= new MagicPracticeView();
    const page = stage ? this.stageView : this.mainView;
    // Object.assign returns the page itself, now pinned to all four edges so that it fills the
    // group.
    if (page) this.pageGroup.addChild(Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 }));
  }
}
