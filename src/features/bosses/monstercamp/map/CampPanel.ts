import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { PopupClass } from '#core/screens/Frame';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { type Button, type Label, parseMarkup } from '#engine';
import { SidePanel } from '#widgets/base/SidePanel';
import { showPart } from '#widgets/dialogs/showPart';
import { callFamily } from '#widgets/teams/callFamily';
import { PalaceBossRewardFrame } from '../../../campaign/palace/PalaceBossRewardFrame.ts';
import type { Won } from './CampObiter.ts';

/** Seconds from one call of the family to the next. */
const CALL = 60;

/** On a map of the camps: who is there, whose the boss is, what was won, and the way to call the family. */
export class CampPanel extends SidePanel {
  declare infoLab: Label;
  declare rewardBtn: Button;
  declare inviteBtn: Button;
  /** For what only some maps have. */
  declare moreBtn: Button;
  /** Of this visit; the map's observer adds to it. */
  won: readonly Won[] = [];
  protected readonly lastCall: 'lastInviteTime' | 'lastDevilInviteTime' = 'lastInviteTime';
  /** Events after which it says something else. */
  protected readonly events: readonly string[] = [GEvent.MONSTER_MEMBER_COUNT];
  private popup: object | null = null;
  /** The owner of the boss, in words. */
  private owner = '';

  constructor() {
    super('CampPanel');
    this.right = 0;
    // In the free corner: those who fight stand below it.
    this.top = 8;
  }

  show(): void {
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    const more = this.more();
    showPart(this.moreBtn, !!more);
    if (more) this.moreBtn.label = more.label;
  }

  override initEvent(): void {
    this.onTap(this.rewardBtn, () => this.open(PalaceBossRewardFrame, this.won));
    this.onTap(this.inviteBtn, () => this.callFamily());
    this.onTap(this.moreBtn, () => {
      const { popup, value } = this.more() ?? {};
      if (popup) this.open(popup, value);
    });
    this.listen([KsEvent.HEARTBEAT, ...this.events], this.updateView);
    this.listen(GEvent.MONSTER_CAMP_BELONG_AWARD, ({ details }: { details: string }) => {
      this.owner = details;
      this.updateView();
    });
  }

  override initData(): void {
    this.updateView();
  }

  /** What it says, line by line. */
  protected lines(): string[] {
    const { memberCount, familyCount } = App.monsterCamp;
    return [Language.getString('moncamp45', memberCount), Language.getString('moncamp46', familyCount)];
  }

  /** What the last button opens. */
  protected more(): { label: string; popup: PopupClass; value?: unknown } | undefined {
    return undefined;
  }

  /** One at a time, and none beyond the map. */
  private open(type: PopupClass, value?: unknown): void {
    GObj.disposeObject(this.popup);
    this.popup = App.ui.popup(null, type, null, value);
  }

  override dispose(): void {
    GObj.disposeObject(this.popup);
    this.popup = null;
    super.dispose();
  }

  private updateView(): void {
    if (!this.initFinish) return;
    const lines = [...this.lines(), this.owner].filter(Boolean);
    this.infoLab.textFlow = parseMarkup(lines.join('\n'));
  }

  private callFamily(): void {
    callFamily({
      wait: CALL,
      record: App.monsterCamp,
      field: this.lastCall,
      question: { text: Language.getString('moncamp24'), title: Language.getString('5') },
      send: () => App.monsterCamp.inviteFamily(),
    });
  }
}
