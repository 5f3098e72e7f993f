/*
 * Shows the mirror: the player dressed in the set, the two draw buttons, the honour boxes and the
 * player's rank. A tap on a draw goes through `PrizeDraw` to the server, and the award event then
 * reveals what was stored in `App.fairyHonour`. The info event refreshes counts and boxes
 * separately. The order in `initEvent` matters, since the buttons start draws through `flow`. When
 * the time runs out, the countdown changes the note and shows the buttons again in their waiting
 * state.
 */
import { countToEnd } from '#activities/countToEnd';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { gate } from '#core/gates/passes';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { askRank } from '#core/ranks/askRank';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { StepBar } from '#widgets/gifts/StepBar';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { FairyHonourMsgProxy, HonourOp } from './FairyHonourMsgProxy.ts';
import { FairyHonourRankPopUi } from './FairyHonourRankPopUi.ts';
import { FairyHonourRecordPop } from './FairyHonourRecordPop.ts';
import { FairyHonourRewardPopUi } from './FairyHonourRewardPopUi.ts';
import { boxes, isHonourOn, prices, treasures } from './rules.ts';

/** Places behind this one are only told as such. */
const TOLD = 20;

/** A mirror in which the player sees himself in what the fairies give away. */
export class FairyHonourView extends BaseUI {
  declare preview1: GoodsItemView;
  declare preview2: GoodsItemView;
  declare preview3: GoodsItemView;
  declare preview4: GoodsItemView;
  /** The player in the set, and its bird. */
  declare figureView: SubjectView;
  declare birdView: SubjectView;
  declare todayCountLab: Label;
  declare allCountLab: Label;
  declare mineLab: Label;
  declare stepBar: StepBar;
  declare rewardBtn: Button;
  declare rankBtn: Button;
  declare recordBtn: Button;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  private flow!: PrizeDraw;

  override initView(): void {
    // The code below goes by position: robe, wings, weapon, companion. This holds as long as each
    // treasure yields one entry of goods.
    const goods = treasures().flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
    const cells = [this.preview1, this.preview2, this.preview3, this.preview4];
    for (const [place, cell] of cells.entries()) cell.data = goods[place] ?? null;
    const [robe, wings, weapon, companion] = goods.map(({ module }) => module);
    // The robe's module gets the player's sex appended, with SEX_BOY standing in for an empty or
    // zero value. A missing robe or weapon falls back to the default figure, missing wings to an
    // empty string.
    this.figureView.show({
      figure: {
        [AvatarConsts.PART_BODY]: robe
          ? `${robe}${App.playerVo.sex || StaticData.SEX_BOY}`
          : GConfig.AVATAR_DEFAULT,
        [AvatarConsts.PART_WING]: wings ?? '',
        [AvatarConsts.PART_WEAPON]: weapon || GConfig.AVATAR_DEFAULT,
      },
    });
    this.birdView.show({ beast: companion });
  }

  override initEvent(): void {
    const { oneBtn, tenBtn } = this;
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.FAIRY_HONOUR_AWARD,
      // There is no animation to wait for, so the draw is reported as done at once and the prizes
      // open right after.
      reveal: (_news, done) => {
        done();
        showPrizes(goodsWon());
      },
    });
    this.showDraws();
    // The index of the button is also the index of its price: 0 for one draw, 1 for ten.
    // HELD_EVENTS bring the rule up again when the player's goods change.
    for (const [place, { drawBtn }] of [oneBtn, tenBtn].entries())
      dots(this, { on: drawBtn, rule: () => isHonourOn() && enough(prices()[place]), events: HELD_EVENTS });
    const opens = (button: Button, popup: () => void) => button.addEventListener(Events.TOUCH_TAP, popup);
    opens(this.rewardBtn, () => App.ui.popup(UIConst.FAIRY_HONOUR, FairyHonourRewardPopUi));
    opens(this.rankBtn, () => App.ui.popup(UIConst.FAIRY_HONOUR, FairyHonourRankPopUi));
    opens(this.recordBtn, () => App.ui.popup(UIConst.FAIRY_HONOUR, FairyHonourRecordPop));
    this.listen(GEvent.FAIRY_HONOUR_INFO, this.updateView);
  }

  override initData(): void {
    this.updateView();
    askRank(this, RankType.FAIRY_HONOUR_RANK, (rank) => {
      const order = rank?.order ?? 0;
      // Order 7 shows as 7 and order 21 as "20+". Without a rank the order is 0, which is falsy
      // and gives way to the text `public042`.
      const place = order > TOLD ? `${TOLD}+` : order;
      this.mineLab.text = Language.getString('rank0', place || Language.getString('public042'));
    });
    const tell = (note: string) => setScene(this, { note });
    countToEnd(
      this,
      () => App.fairyHonour.funnyEndTime(),
      (left) => tell(Language.getString('exchange12', DateUtil.formatDateBySec4(left))),
      () => {
        tell(Language.getString('public035'));
        // `waits` is worked out when a button is shown, so the buttons must be shown anew once the
        // time is over.
        this.showDraws();
      },
    );
  }

  private showDraws(): void {
    for (const [place, button, count, op] of [
      [0, this.oneBtn, 1, HonourOp.ONE],
      [1, this.tenBtn, 10, HonourOp.TEN],
    ] as const) {
      // Both rows share `prices()`, so the configured costs must stand in the order one, then ten.
      const price = prices()[place];
      button.show({
        label: Language.getString('practiceF3', count),
        goods: price,
        waits: !isHonourOn(),
        // The gate asks again at the tap, because the button may have been shown while the mirror
        // was still open.
        draw: () =>
          this.flow.start({
            gates: [gate(isHonourOn, 'public035')],
            price,
            prizes: StaticData.CHECK_BAG_SIZE,
            // One draw sends operation 1 with value 1, ten draws send operation 2 with value 10.
            send: () => FairyHonourMsgProxy.sendAutoLock(op, count),
          }),
      });
    }
  }

  private updateView(): void {
    const { score, tscore } = App.fairyHonour.fairyHonourInfo;
    this.todayCountLab.text = Language.getString('fairyHonour_1', score);
    this.allCountLab.text = Language.getString('fairyHonour_2', tscore);
    const goods = treasures();
    // Boxes and `goods` both come from `treasures()`, so a box's index fits either list.
    this.stepBar.show(boxes(), {
      preview: (box) => goodsList(`${goods[box].tid},${goods[box].count}`),
      // Boxes count from 0 here and from 1 in the message: the first box goes out as 1, and the
      // server takes the 1 off again.
      claim: (box) => FairyHonourMsgProxy.sendAutoLock(HonourOp.BOX, box + 1),
      answer: [GEvent.FAIRY_HONOUR_INFO],
    });
  }
}

/**
 * Entries with the same goods are not merged, so ten draws show ten prizes.
 */
const goodsWon = (): GoodsInfo[] =>
  App.fairyHonour.fairyHonourAwardList.flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
