/*
 * Fills the dial's draw page: two figures, a line for the coins of a draw, and a way to the shop.
 * The inherited lottery page is given the message to send, the two costs read from the record and
 * the rule by which a button invites a draw.
 */
import { LotteryPage } from '#activities/draws/LotteryPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import type { Amount } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer, ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';

const { SEX_BOY, SEX_GIRL, TID_JADE_ID } = StaticData;

/** Prizes around a bridge of magpies, on which two meet. */
export class QixiDialView extends LotteryPage {
  declare shopBtn: Button;
  declare herder: SubjectView;
  declare weaver: SubjectView;
  protected readonly send = FunnyMsgProxy.sendQixiDial;

  override initEvent(): void {
    super.initEvent();
    this.shopBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.QIXI_SHOP));
    // The weaver gets the other sex: a girl meets a boy, any other value meets a girl.
    const sex = App.playerVo.sex === SEX_GIRL ? SEX_BOY : SEX_GIRL;
    this.herder.show({ figure: ownFigure() });
    this.weaver.show({ figure: figureOfPlayer({ sex }) });
  }

  protected override draw(record: FunnyVo): void {
    super.draw(record);
    const { descLab } = this;
    if (!descLab) return;
    descLab.text = Language.getString('funny78', record.p1 ?? 0);
    showPart(descLab, true);
  }

  protected costsOf({ p4 }: FunnyVo): readonly [Amount, Amount] {
    // From '60,540' one draw costs 60 and ten cost 540; a number that is not there becomes 0.
    const [one = 0, ten = 0] = parseNotation(p4, 'numbers');
    return [
      { tid: TID_JADE_ID, count: one },
      { tid: TID_JADE_ID, count: ten },
    ];
  }

  /** Nobody is asked for his last jade. */
  protected override invites({ tid, count }: Amount): boolean {
    // Strictly more: at a price of 60, holding 60 gives false and 61 gives true.
    return heldCount(tid) > count;
  }
}
