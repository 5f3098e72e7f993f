/*
 * Lays out the frame of the contest, its single view and a row of its list. The ids are the names
 * under which GodKingRankView and GodKingRankItemRenderer declare their parts, so renaming one
 * here means renaming it there.
 */
import { Group, Label, Part, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { Card, color, Frame, PlaceGround, PlaceMark, RowList, RowOfGoods } from '#widgets/look/index';

const SCENE = 216;
/** From the upper edge of the frame to its content: the scene, and one line of tabs. */
const ABOVE = SCENE + 72;

const frame = (
  <Frame
    family="battle"
    scene={{ view: 'dusk-gate-rock-throne', height: SCENE }}
    titleKey="godking_title"
    height={780}
    tabs
  />
);

/**
 * FirstPlace is lifted out of the content into the scene: ABOVE is 216 + 72 = 288, so its top lies
 * at -296. The list gets its renderer from the view, not from here.
 */
const view = (
  <Skin>
    <Part is="FirstPlace" id="firstPlace" left={-13} right={-13} top={-ABOVE - 8} height={SCENE} />
    <Part is="TimeLabel" id="timeLab" style="text" horizontalCenter={0} top={0} />
    <RowList id="rankList" gap={7} virtual top={28} bottom={96} emptyKey="list_empty" />
    <Label id="descLab" style="quiet" width={430} textAlign="center" horizontalCenter={0} bottom={50} />
    <Card left={0} right={0} bottom={0} height={40} padding={[14, 0]}>
      <Label id="myRankLab" style="gold" verticalCenter={0} />
      <Label id="myScoreLab" style="text" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The mark ends at 8 + 48 = 56, and the texts begin at 66. Goods wider than 206 are scrolled
 * sideways.
 */
const place = (
  <Skin width={444} height={84}>
    <PlaceGround />
    <PlaceMark size={48} left={8} />
    <Group left={66} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="nameLab" style="text" size={20} states={{ vacant: { textColor: color.quiet } }} />
      <Label id="valueLab" style="text" size={17} />
      <Label id="conditionLab" style="quiet" size={15} />
    </Group>
    <Scroller id="goodsScroller" right={10} width={206} height={68} verticalCenter={0} vertical="off">
      <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={8} />
    </Scroller>
  </Skin>
);

/**
 * The row is found by the skinName that its renderer sets, which differs from the name of the
 * class.
 */
export const skins: Record<string, SkinData> = {
  GodKingRankFrame: frame,
  GodKingRankView: view,
  GodKingItemRenderer: place,
};
