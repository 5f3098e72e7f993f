/*
 * Fills a popup with the figure of a boss, the goods for its fall and one row for each share of
 * the reward. `initView` sets the fixed texts and binds the list once; `draw` then changes the
 * contents for the boss that it is given. A row carries the boss itself, and `ActiveCampPreItem`
 * looks up the goods of its share by the `qua` of that boss.
 */
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Image, type Label, type List, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CORE_MEDAL as MEDAL } from '#widgets/goals/showPlace';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { Preview } from './rules.ts';

interface Part {
  /** 0 for the caller, else the place among the strikers. */
  index: number;
  vo: ActiveCampBossTvo;
}

const PARTS = [0, 1, 2, 3];
const CALLER = 'activecamp_json.ac_sommon_png';

/** What a boss brings to whoever calls it, and to those who strike it hardest. */
export class ActiveCampPrePopui extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare nameLab: Label;
  declare bossView: SubjectView;
  declare rewardIcon: ImageIcon;
  declare countLab: Label;
  declare partList: List;
  /**
   * Bound to the list in `initView`, so `draw` replaces the contents and keeps the collection.
   */
  private readonly parts = new ArrayCollection<Part>();
  private bossVo: ActiveCampBossTvo | null = null;

  protected override draw(boss?: ActiveCampBossTvo): void {
    this.bossVo = boss ?? null;
    const { bossVo: vo } = this;
    // Without a boss or its template there is no name or figure to show, and the popup stays as it
    // was.
    if (!vo?.temp) return;
    this.nameLab.text = vo.temp.name;
    this.bossView.show({ beast: String(vo.temp.res) });
    this.parts.replaceAll(PARTS.map((index) => ({ index, vo })));
    // Just the first of these goods is shown. If there are none, the icon and the count are left
    // alone, but the rows above are already filled.
    const [kill] = goodsList(TemplateManager.getPreviewByTypeId(Preview.KILL, vo.qua));
    if (!kill) return;
    this.rewardIcon.source = IconManager.getSmallIcon(kill.tid);
    this.countLab.text = NumberUtil.goodsCount(kill.count);
  }

  override initView(): void {
    this.titleLab.text = Language.getString('acboss31');
    this.descLab.text = Language.getString('acboss32');
    this.partList.dataProvider = this.parts;
  }
}

export class ActiveCampPreItem extends BaseItemRenderer<Part | undefined> {
  declare splitImg: Image;
  declare rankImg: Image;
  declare rankLab: Label;
  declare rewardList: PreviewList;

  /**
   * The index chooses the text, the medal and the goods. For a `qua` of 3 and index 2, the text is
   * `acboss33_2`, the medal ends in `2_png` and the key of the goods ends in `_3_2`.
   */
  protected override draw({ index, vo }: Part): void {
    const isCaller = index === 0;
    // Set in both cases, so that a renderer that gets another row doesn't keep the look of the
    // caller.
    this.skinState = isCaller ? 'own' : '';
    this.splitImg.source = `activecamp_json.ac_split${isCaller ? 2 : 1}_png`;
    this.rankImg.source = isCaller ? CALLER : `${MEDAL}${index}_png`;
    this.rankLab.textFlow = parseMarkup(Language.getString(`acboss33_${index}`));
    this.rewardList.goods = isCaller
      ? TemplateManager.getPreviewGInfo(Preview.CALLER, vo.qua)
      : TemplateManager.getPreviewGInfoByKey(`${Preview.PLACES}_${vo.qua}_${index}`);
  }
}
