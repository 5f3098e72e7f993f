/*
 * Lays out the frame of the hall, its three pages with their rows, and the popup that tells what a
 * place brings; there are no handlers in it. Code reaches the parts by their `id`, as the tests do
 * with `buyBtn` or `topList.0.nameLab`, so an `id` can only change together with its users. Lists
 * and nested parts name what draws them by a string, and the map at the end holds the layouts made
 * here under such names. Some parts share a spot, like `buyBtn` and `hasBuyImg`, and count on
 * being shown in turn.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { GradeAction } from '#widgets/gifts/index';
import { Card, Frame, PlaceGround, Podium, Popup, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * Inner width that the pages are reckoned with: two places of 218 and a gap of 8 fill it exactly,
 * three tabs of 143 with gaps of 7 take 443.
 */
const WIDTH = 444;

/**
 * Holds no page itself: `tabs` leaves room for those that the feature lists for this frame.
 */
const frame = (
  <Frame
    family="realm"
    scene={{
      view: 'gate-stupa-lantern-fame',
      hours: ['dawn', 'dusk', 'aurora'],
      height: 172,
      relic: 'laurels',
    }}
    titleKey="celebrity11"
    height={756}
    tabs
  />
);

/**
 * Most heights of the grades page hang on this one: the arrows sit at 296 / 2 - 14 = 134, the
 * column below starts at 308. The landscape is wider than the page, so its x is (444 - 538) / 2 =
 * -47 and both sides lose the same.
 */
const STAGE = 296;
/** The landscape is as high as the stage. */
const LAND = 538;
/** Of the goods that a grade brings, and of what stands on the plinth. */
const [SIGN, FIGURE] = [180, 206];

/** A grade: what it brings in large, how far the player is, the goods, and one button. */
const grades = (
  <Skin>
    <Group id="stageGroup" left={0} right={0} height={STAGE} clipRadius={10}>
      <Image source="scene/moon-lantern-rock-stage.jpg" width={LAND} height={STAGE} x={(WIDTH - LAND) / 2} />
      <Image source="prop/plinth_1.png" width={160} height={90} horizontalCenter={0} y={STAGE - 48} />
      <Part is="SubjectView" id="figureView" x={WIDTH / 2} y={STAGE - 38} tall={FIGURE} broad={240} />
      <Part
        is="ImageIcon"
        id="rewardImg"
        width={SIGN}
        height={SIGN}
        horizontalCenter={0}
        y={STAGE - SIGN - 42}
      />
      <Part is="ImageIcon" id="titleImg" width={150} height={42} horizontalCenter={0} y={STAGE - 43} />
      <Button id="figureBtn" kind="bare" width={240} height={FIGURE} horizontalCenter={0} bottom={36} />
      <Label id="gradeLab" style="text" size={19} bold shadow={3} horizontalCenter={10} bottom={12} />
      <Label id="nameLab" style="title" size={24} shadow={5} left={14} top={10} width={150} maxLines={2} />
    </Group>
    <Button id="preGradeBtn" kind="round" label="‹" left={6} top={STAGE / 2 - 14} />
    <Button id="nextGradeBtn" kind="round" label="›" right={6} top={STAGE / 2 - 14} />
    <Group left={0} right={0} top={STAGE + 12} layout={rows({ gap: 12, align: 'center' })}>
      <Group width={WIDTH} height={38}>
        <Label id="vipDesc" style="text" left={2} />
        <Label id="proLab" style="quiet" right={2} />
        <ProgressBar id="proBar" kind="gold" left={0} right={0} top={26} />
      </Group>
      <Button id="privilegeBtn" kind="pill" />
      <List id="rewardList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 16 })} />
    </Group>
    <GradeAction go="recharge_gift3" />
  </Skin>
);

/**
 * The given props are spread last, so a caller can override the look and size set here.
 */
const Choice = (button: PartProps<'ToggleButton'>) => (
  <ToggleButton kind="tab" width={143} height={40} {...button} />
);

/** The investments, the payouts of the chosen one, and its price. */
const invest = (
  <Skin>
    <Group layout={columns({ gap: 7 })}>
      <Choice id="loginBtn" labelKey="bankitem009" />
      <Choice id="featBtn" labelKey="bankitem011" />
      <Choice id="growBtn" labelKey="bankitem010" />
    </Group>
    <RowList id="payoutList" itemRenderer="CelebrityInvestItem" gap={6} top={50} bottom={152} />
    <Group id="previewGroup" left={0} right={0} bottom={70} height={76}>
      <Card fill />
      <Label textKey="celebrity_all" style="quiet" width={96} left={12} verticalCenter={0} />
      <RowOfGoods
        id="previewList"
        itemRenderer="GoodsItemRenderer"
        gap={10}
        scaleX={0.85}
        scaleY={0.85}
        right={12}
        top={11}
      />
    </Group>
    <Group left={4} bottom={4} width={142} layout={rows({ gap: 3 })}>
      <Part is="CostLine" id="costLine" />
      <Label id="vipLab" style="text" size={15} />
      <Part is="TimeLabel" id="timeLab" style="quiet" size={14} />
    </Group>
    <Button
      id="buyBtn"
      kind="gold"
      labelKey="celebrity_invest"
      right={4}
      bottom={6}
      width={270}
      height={54}
    />
    <Label id="hasBuyImg" textKey="celebrity_invested" style="gold" right={60} bottom={20} />
    <Label id="noPriceLab" textKey="celebrity_no_price" style="quiet" right={4} width={270} bottom={14} />
  </Skin>
);

/**
 * The goods start at 150, behind the left column that ends at 12 + 128 = 140, and the button
 * starts at 444 - 10 - 106 = 328. That leaves 178 for the goods before they run under it.
 */
const payout = (
  <Skin width={WIDTH} height={76}>
    <Image id="groundImg" fill />
    <Group left={12} width={128} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="titleLab" style="text" size={16} width={128} maxLines={2} />
      <ProgressBar id="proBar" kind="thin" width={118} />
      <Label id="proLab" style="quiet" size={14} />
    </Group>
    <Label id="rewardLab" style="gold" />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={8} x={150} verticalCenter={0} />
    <Part is="CostLine" id="costLine" />
    <Button id="actionBtn" kind="small" right={10} width={106} verticalCenter={0} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={30} verticalCenter={0} />
  </Skin>
);

/**
 * Needs a height of at least 540: the list of places ends at 302 + 194 = 496, and the bar with the
 * pager takes 44 from the bottom.
 */
const ranking = (
  <Skin>
    <Podium id="topList" top={14} />
    <Part is="CelebrityRank2View" id="pageView" left={0} right={0} top={302} height={194} />
    <Group left={0} right={0} bottom={0} height={44}>
      <Label id="myRankLab" style="text" left={2} verticalCenter={0} />
      <Button id="prePageBtn" kind="round" label="‹" left={150} verticalCenter={0} />
      <Label id="pageLab" style="quiet" width={52} textAlign="center" left={196} verticalCenter={0} />
      <Button id="nextPageBtn" kind="round" label="›" left={252} verticalCenter={0} />
      <Button id="rewardBtn" kind="small" labelKey="107" right={0} width={120} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Two columns make three rows of the six places on a page: 3 * 56 + 2 * 8 = 184, which fits the
 * 194 that the ranking leaves. More places on a page need more height there.
 */
const page = (
  <Skin>
    <List id="placeList" itemRenderer="CelebrityRankItem" layout={tiles({ columns: 2, gap: 8 })} />
  </Skin>
);

/**
 * The bare button comes after the head and reaches 2 beyond it on each side, so that it takes the
 * taps on it.
 */
const place = (
  <Skin width={218} height={56}>
    <PlaceGround />
    <Part is="NumberView" id="rankView" x={10} y={16} scaleX={0.8} scaleY={0.8} />
    <Part is="HeadCell" id="headCell" x={56} y={6} width={44} height={44} />
    <Button id="headBtn" kind="bare" x={54} y={4} width={48} height={48} />
    <Label id="nameLab" style="text" size={17} left={112} verticalCenter={0} />
  </Skin>
);

/**
 * `rankLab` and `needLab` have no text of their own. For place 4 they read "Ranked 4" and "For
 * whoever has recharged ¥68 or more".
 */
const box = (
  <Popup titleKey="107" width={400}>
    <Label id="rankLab" style="title" />
    <Label id="needLab" style="quiet" />
    <Label textKey="celebrity3" style="text" width={350} textAlign="center" />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 16 })} />
  </Popup>
);

/**
 * `CelebrityInvestItem`, `CelebrityRankItem` and `CelebrityRank2View` are also named as strings in
 * the layouts above; renaming a key here means renaming it there.
 */
export const skins: Record<string, SkinData> = {
  CelebrityBoxFrame: box,
  CelebrityFrame: frame,
  CelebrityInvestItem: payout,
  CelebrityInvestView: invest,
  CelebrityRank2View: page,
  CelebrityRankItem: place,
  CelebrityRankView: ranking,
  CelebrityView: grades,
};
