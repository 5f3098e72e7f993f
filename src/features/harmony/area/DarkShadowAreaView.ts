/*
 * Draws the page of the area from one record, App.harmony.dsaInfo, and sends the player's wishes
 * to the server. Opening it asks for the state and draws at once what is already known;
 * HARMONY_PANEL_INFO then redraws through updateView, which chooses the open or the closed half
 * and hands over to showHolder. That method works out cdTime, and the heartbeat counts it down
 * until the clock gives way to the challenge button.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { CondHelp } from '#core/gates/CondHelp';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { getRevolveLifeName } from '#scene/formulas/growth';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { HarmonyKing } from '../state/HarmonyManager.ts';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { AREAS, AreaOp, PREVIEW } from './areas.ts';
import { challengePause } from './dots.ts';
import { HarmonyBattleFrame } from './HarmonyBattleFrame.ts';

/** The server needs a moment for the next challenge. */
const GRACE = 3;
/**
 * The life that both bars of the battle frame start from.
 */
const FULL = 100;
/** Conditions by their kinds: the day of the server, the rebirth, and the VIP grade. */
const [DAY, REBIRTH, VIP] = [6, 4, 5];

/** The area of the dark shadow: who holds it, and what lies in it. */
export class DarkShadowAreaView extends BaseUI {
  declare headCell: HeadCell;
  declare vipLab: Label;
  declare countLab: Label;
  declare challengeBtn: Button;
  declare cdGroup: DisplayObject;
  declare cdLab: Label;
  declare claimBtn: Button;
  declare openGroup: DisplayObject;
  declare areaList: List;
  declare closeGroup: DisplayObject;
  declare entryGroup: DisplayObject;
  declare emptyGroup: DisplayObject;
  declare condLab1: Label;
  declare condLab2: Label;
  declare enterBtn: Button;
  declare rewardList: PreviewList;
  /** Seconds until the next challenge. */
  private cdTime = 0;

  /**
   * Read afresh at each use, so a record that has been replaced in the meantime is not missed.
   */
  private get info() {
    return App.harmony.dsaInfo;
  }

  override initView(): void {
    // Object.keys gives strings, while the items compare their type with numbers. Integer keys
    // come in ascending order, which also decides who gets which spot in the skin.
    this.areaList.dataProvider = new ArrayCollection(Object.keys(AREAS).map(Number));
    // These dots can stay lit for good, because the buttons themselves are shown just when there
    // is something to do.
    for (const button of [this.challengeBtn, this.claimBtn]) showDot(button, true);
  }

  override initEvent(): void {
    const ask = (button: Button, operation: number) =>
      button.addEventListener(Events.TOUCH_TAP, () => {
        // The buttons differ by their operation alone. The event named here is also the one that
        // makes updateView redraw the page.
        sendOnce(this, () => HarmonyMsgProxy.reqDarkShadowInfo(operation), GEvent.HARMONY_PANEL_INFO);
      });
    ask(this.challengeBtn, AreaOp.CHALLENGE);
    ask(this.enterBtn, AreaOp.ENTER);
    ask(this.claimBtn, AreaOp.CLAIM);
    this.headCell.addEventListener(Events.TOUCH_TAP, () => {
      const { uid, name, sex } = this.info.kingInfo ?? {};
      App.rank.showPlayerDetailsInfo({ uid, name, sex });
    });
    this.listen(GEvent.HARMONY_PANEL_INFO, this.updateView);
    // Whoever held it when the challenge came: by now it may be the player.
    this.listen(GEvent.HARMONY_BATTLE_RESULT, ({ won, king }: { won: boolean; king?: HarmonyKing }) => {
      const { name = '', cap = 0, head, hfrm } = king ?? this.info.kingInfo ?? {};
      HarmonyBattleFrame.show(name, cap, FULL, won, head, hfrm, () => {});
    });
    this.listen(KsEvent.HEARTBEAT, this.__heartHandler);
    // State that changed while the connection was down has to be asked for again.
    this.listen(KsEvent.GAME_RECONNECTION, this.ask);
  }

  override initData(): void {
    this.ask();
    this.updateView();
  }

  private ask(): void {
    HarmonyMsgProxy.reqDarkShadowInfo(AreaOp.TELL);
  }

  private updateView(): void {
    const { io, count } = this.info;
    // Any io but 1 leads to the closed half. Entry and empty notice both lie inside closeGroup, so
    // the choice between them by count matters only there.
    showPart(this.openGroup, io === 1);
    showPart(this.closeGroup, io !== 1);
    showPart(this.entryGroup, count > 0);
    showPart(this.emptyGroup, count <= 0);
    if (io !== 1) this.showEntry();
    this.showHolder();
    showPart(this.claimBtn, RedPointUtils.checkHarmonyOffLineRP());
  }

  private showEntry(): void {
    // The order in the table is day, rebirth, VIP grade. A missing line turns all three into 0
    // instead of failing.
    const [day = 0, rebirth = 0, vip = 0] = App.config.getDataByName(ConfigConst.OPEN_HARMONY) ?? [];
    const isDay = CondHelp.isReach(DAY, day);
    // The day is required in any case; beyond it, either the rebirth or the VIP grade is enough.
    // With the day and the VIP grade reached, a player lacking the rebirth may still enter.
    const isReady = isDay && (CondHelp.isReach(REBIRTH, rebirth) || CondHelp.isReach(VIP, vip));
    showPart(this.enterBtn, isReady);
    showDot(this.enterBtn, isReady);
    this.condLab1.textFlow = parseMarkup(isReady ? '' : Language.getString('dsa_2'));
    this.condLab2.textFlow = parseMarkup(
      isReady ? '' : Language.getString('dsa_3', getRevolveLifeName(rebirth), vip),
    );
    this.rewardList.goods = TemplateManager.getPreviewGInfoByKey(PREVIEW);
  }

  // Who holds it

  private get isHolder(): boolean {
    // Both sides become strings, so that 3 and '3' count as the same player. Without a holder the
    // left side reads 'undefined' and matches no real uid.
    return String(this.info.kingInfo?.uid) === String(App.playerVo.uid);
  }

  /** Each challenge takes an entry of the day. */
  private get canChallenge(): boolean {
    const { io, count } = this.info;
    return !this.isHolder && io === 1 && count > 0;
  }

  private showHolder(): void {
    const { kingInfo: king, count, ct } = this.info;
    // The clock and both parts are cleared before the early return below, so nothing of the former
    // holder's clock is left when there is nobody to challenge.
    this.cdTime = 0;
    showPart(this.challengeBtn, false);
    showPart(this.cdGroup, false);
    this.headCell.showPlayer(king ?? undefined);
    this.countLab.text = king?.name ? Language.getString('dsa_6', count) : '';
    this.vipLab.text = king?.vip ? `VIP ${king.vip}` : '';
    setScene(this, {
      name: king?.name || Language.getString('dsa_4'),
      note: Language.getString('dsa_holds'),
      value: NumberUtil.goodsCount(king?.cap ?? 0),
      relic: 'crown',
    });
    // An area without a holder offers no challenge, and the holder cannot challenge himself.
    if (!king?.name || this.isHolder) return;
    if (ct) {
      // Seconds still to wait by the server's clock. If challengePause() gives 60 and ct lies 40
      // seconds back, 60 + 3 - 40 leaves 23; a result of 0 or less means that the wait is over.
      this.cdTime = ct + challengePause() + GRACE - App.clock.serverSecond;
    }
    if (this.cdTime > 0) {
      showPart(this.cdGroup, true);
      // Called directly so that the label is filled before the next beat. This call already uses
      // up one second: from 3 it shows 3 at once, then 2 and 1 on the next two beats, and the
      // third beat brings the button.
      this.__heartHandler();
    } else showPart(this.challengeBtn, this.canChallenge);
  }

  /** Runs down until the next challenge, and then tells whoever has a dot for it. */
  private __heartHandler(): void {
    // A hidden clock means that nothing is running. Without this check each later beat would find
    // cdTime at 0 and dispatch HARMONY_RP again.
    if (!this.cdGroup.visible) return;
    if (this.cdTime > 0) {
      this.cdLab.text = DateUtil.format1(this.cdTime);
      this.cdTime--;
      return;
    }
    // Hiding the clock is what ends the countdown, since later beats then stop at the first line.
    // Whether the button follows depends on canChallenge, because the entries may be used up.
    showPart(this.cdGroup, false);
    showPart(this.challengeBtn, this.canChallenge);
    DispatcherManager.dispatch(GEvent.HARMONY_RP);
  }
}
