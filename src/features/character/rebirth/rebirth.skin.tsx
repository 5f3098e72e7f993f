/*
 * Lays out the rebirth page and its condition row as skin data. The ids tie the layout to the
 * code: they have to match the fields that RevolveLifeFrame and RevolveLifeItem declare. The
 * conditions and the peak's words start at the same height, since the frame shows only one of them
 * at a time.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, familyColor, MainAction, Message, NextArrow, RowOfGoods } from '#widgets/look/index';
import { SCENE_TOP } from '../ladders/scene.ts';

/**
 * A condition row is 28 narrower than the page, twice the card's padding of 14: 444 − 28 = 416.
 */
const WIDE = 444;
/**
 * Height of the card that compares the grades; what lies below it starts at 124 + 8 = 132.
 */
const CHANGES = 124;
const ROW = 30;
const GAP = 8;

/**
 * Both arguments are ids, not words: the frame fills the labels. It is used once for the grade
 * held and once for the next.
 */
const side = (title: string, lines: string) => (
  <Group width={190} layout={rows({ gap: 4 })}>
    <Label id={title} style="text" size={16} textColor={familyColor.accent} maxLines={1} maxWidth={190} />
    <Label id={lines} style="text" size={15} lineSpacing={2} width={190} />
  </Group>
);

/**
 * The places 1 to 4 become the ids condtionItem_1 to condtionItem_4, which the frame gathers into
 * its list of rows; another row would need a field there too.
 */
const page = (
  <Skin width={WIDE}>
    <Group id="looksGroup" left={72} top={SCENE_TOP + 28} layout={rows({ gap: 6 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Part is="GoodsItemView" id="goodsItem" width={48} height={48} />
        <Group layout={rows({ gap: 3 })}>
          <Label id="condLab" style="text" size={16} shadow={4} />
          <Label id="itemNameLab" style="text" size={16} shadow={4} />
          <Label id="lookPowerLab" style="text" size={16} shadow={4} />
        </Group>
      </Group>
      <Button id="buyBtn" kind="small" labelKey="rebirth_get" />
    </Group>
    <Card left={0} right={0} top={0} height={CHANGES} padding={[14, 8]}>
      <Group left={0} top={0} layout={columns({ gap: 10, align: 'middle' })}>
        {side('currTitleLab', 'currAttrLab')}
        <NextArrow id="arrowImg" size={18} />
        {side('nextTitleLab', 'nextAttrLab')}
      </Group>
      <Part is="ImageIcon" id="countImg" right={0} top={0} width={30} height={30} />
      <Label id="maxLab" textKey="skill006" style="gold" right={20} verticalCenter={0} />
    </Card>
    <Card
      id="conditionGroup"
      left={0}
      right={0}
      top={CHANGES + GAP}
      padding={[14, 8]}
      layout={rows({ gap: 2 })}
    >
      <Label textKey="rebirth_needs" style="gold" />
      {([1, 2, 3, 4] as const).map((place) => (
        <Part is="RevolveLifeItem" id={`condtionItem_${place}`} />
      ))}
    </Card>
    <Group id="peakGroup" left={0} right={0} top={CHANGES + GAP}>
      <Message id="peakLab" source="turnup_json.peaks_png" size={44} />
    </Group>
    <RowOfGoods id="rewardGroup" horizontalCenter={0} bottom={72} gap={14} itemRenderer="GoodsItemRenderer" />
    <MainAction is="RaiseButton" id="revolveLiftBtn" labelKey="revlife2" />
    <MainAction is="RaiseButton" id="peakBtn" labelKey="rebirth_peak" />
  </Skin>
);

/**
 * The mark is 18 wide at the right edge and the progress text ends 26 from it, which leaves 8
 * between them.
 */
const condition = (
  <Skin width={WIDE - 28} height={ROW}>
    <Label id="nameLab" style="text" size={16} left={0} verticalCenter={0} />
    <ProgressBar id="proBar" kind="thin" left={190} width={126} verticalCenter={0} />
    <Label id="proLab" style="text" size={16} right={26} verticalCenter={0} />
    <Image
      id="doneImg"
      source="goods_json.cell_worn_png"
      width={18}
      height={18}
      right={0}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The keys are the class names, and RevolveLifeItem is also the name under which the row is
 * registered as a part.
 */
export const skins: Record<string, SkinData> = { RevolveLifeFrame: page, RevolveLifeItem: condition };
