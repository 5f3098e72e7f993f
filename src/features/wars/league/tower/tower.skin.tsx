/*
 * Describes the layout of the tower page, its popups and their rows as data, exported under the
 * names by which they are used. Code and layout meet through ids: a class declares a field such as
 * `bossHpTxt`, and the label with that id is the one it fills. Shared pieces, namely `WIDTH`,
 * `page` and `place`, keep the two rankings alike.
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
  ToggleButton,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Empty,
  Frame,
  Laurels,
  MainAction,
  OwnPlace,
  PictureButton,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
} from '#widgets/look/index';

const SCENE = 292;
/**
 * A negative offset that lifts parts of the page out of its own area into the scene above: -(292 +
 * 16) = -308, which puts aboutBtn at -274 and timeTxt at -264. It follows SCENE, so a change of
 * the scene's height moves both along.
 */
const TOP = -(SCENE + 16);

/**
 * The outer frame holds the scene and an empty `viewGroup` that fills the rest.
 */
const frame = (
  <Frame
    family="battle"
    titleKey="league_tower"
    height={770}
    scene={{ view: 'dusk-pagoda-stupa-rock-wargod', height: SCENE }}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * Bands stacked from the top at fixed places: 0 to 40, 50 to 162, 170 to 258 and 266 to 328, so a
 * taller band means moving those below it. Some parts share a place and rely on WushenTowerFrame
 * to show one at a time: lifeGroup with getKillImg, and challengeBtn with maxStoreyImg. restoreTxt
 * sits inside triesGroup and disappears with it once the tower is beaten.
 */
const view = (
  <Skin>
    <Button id="aboutBtn" kind="round" label="?" right={-4} top={TOP + 34} />
    <Label id="timeTxt" style="text" bold shadow={4} left={4} top={TOP + 44} />
    <Group left={0} right={0} top={0} height={40}>
      <Group id="lifeGroup" width={214} height={40}>
        <Label style="text" textKey="league_life" left={2} top={0} />
        <Label id="bossHpTxt" style="text" bold right={4} top={0} />
        <ProgressBar id="bossHpProg" kind="life" left={0} right={2} top={24} />
      </Group>
      <Label id="getKillImg" style="gold" bold textKey="league_beaten" left={2} verticalCenter={0} />
      <Group right={0} verticalCenter={0} layout={columns({ gap: 6 })}>
        <Button id="rankBtn" kind="small" labelKey="league_ranks" minWidth={106} />
        <Button id="recordBtn" kind="small" labelKey="league_records" minWidth={106} />
      </Group>
    </Group>
    <Group left={0} right={0} top={50} height={112}>
      <Card fill />
      <Label id="previewLab" style="gold" left={14} top={9} />
      <Part is="PreviewList" id="dropGroup" left={12} width={424} top={38} />
    </Group>
    <Group left={0} right={0} top={170} height={88}>
      <PlaceGround fill />
      <Part is="HeadCell" id="headIcon" width={62} height={62} left={14} verticalCenter={0} />
      <Label id="noNameTxt" style="quiet" textKey="rank10" right={16} verticalCenter={0} />
      <Group left={90} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="nameTxt" style="text" bold maxLines={1} shrinks maxWidth={220} />
        <Label id="capTxt" style="quiet" />
        <Label id="floorTxt" style="gold" size={17} />
      </Group>
      <Image source="relic/trophy.png" width={56} height={56} right={14} verticalCenter={0} />
    </Group>
    <Group left={0} right={0} top={266} height={62}>
      <Card fill />
      <Label id="ownStoreyTxt" style="text" size={17} left={14} top={8} />
      <Label id="bossStoreyTxt" style="text" size={17} right={14} top={8} />
      <ProgressBar id="climbBar" kind="gold" left={14} right={14} bottom={10} />
    </Group>
    <Group id="triesGroup" left={0} right={0} bottom={66} height={42}>
      <Group left={2} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Label style="text" textKey="league_challenges" />
        <Label id="dareCountTxt" style="text" bold textColor={color.good} />
        <Button id="addBtn" kind="round" label="+" />
      </Group>
      <Label id="restoreTxt" style="quiet" right={2} verticalCenter={0} maxLines={1} shrinks maxWidth={230} />
    </Group>
    <MainAction id="challengeBtn" />
    <Laurels id="maxStoreyImg" textKey="league_top" horizontalCenter={0} bottom={12} />
  </Skin>
);

/**
 * Width of the ranking's pages and of their rows alike, so that a row fills its list; the popup
 * adds 28 and comes to 464.
 */
const WIDTH = 436;

/**
 * The ids of the two toggle buttons are the ones that `pages` in WushenRankingFrame refers to, so
 * they have to be changed together.
 */
const ranking = (
  <Popup width={WIDTH + 28} titleKey="league_tower_ranking">
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="personalBtn" kind="choice" minWidth={150} />
      <ToggleButton id="allianceBtn" kind="choice" minWidth={150} />
    </Group>
    <Group id="viewGroup" width={WIDTH} height={570} />
    <Label id="timeTxt" style="text" />
  </Popup>
);

/**
 * One layout for both rankings, which differ in the row they name. The list lies between the head
 * of 84 and the 56 kept for the own place: in a group 570 high that leaves 570 - 94 - 56 = 420,
 * room for six player rows of 64 with gaps of 6.
 */
const page = (row: 'PersonalRankItem' | 'AllianceRankItem'): SkinData => (
  <Skin>
    <Group left={0} right={0} top={0} height={84}>
      <Card fill />
      <Label
        id="descTxt"
        style="heading"
        size={21}
        left={16}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={300}
      />
      <Part is="GoodsItemRenderer" id="goodsItem" width={64} height={64} right={14} verticalCenter={0} />
    </Group>
    <RowList
      id="rankList"
      itemRenderer={row}
      gap={6}
      virtual
      top={94}
      bottom={56}
      scrollerId="rankScroller"
    />
    <OwnPlace rankId="myRankTxt" scoreId="myScoreTxt" />
  </Skin>
);

/**
 * The part that player and league rows share; `left` says where the texts begin.
 */
const place = (left: number) => (
  <>
    <PlaceGround fill />
    <PlaceMark textSize={22} labelId="rankTxt" />
    <Group left={left} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="nameTxt" style="text" bold maxLines={1} shrinks maxWidth={220} />
      <Label id="scoreTxt" style="quiet" />
    </Group>
  </>
);

/**
 * The head covers 60 to 110, so the texts start at 124 to stay clear of it.
 */
const player = (
  <Skin width={WIDTH} height={64}>
    {place(124)}
    <Part is="HeadCell" id="headIcon" width={50} height={50} left={60} verticalCenter={0} />
    <PictureButton id="boxBtn" source="relic/gift.png" size={46} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * Without a head the texts can begin at 66.
 */
const league = (
  <Skin width={WIDTH} height={56}>
    {place(66)}
  </Skin>
);

/**
 * The card grows with its records from 120 to 380 high.
 */
const records = (
  <Popup width={420}>
    <Group width={390} minHeight={120} maxHeight={380}>
      <Card fill />
      <RowList
        id="itemGroup"
        itemRenderer="WushenRecordItem"
        gap={4}
        left={14}
        right={14}
        top={10}
        bottom={10}
      />
      <Empty textKey="league_no_records" />
    </Group>
    <Label id="myRankingTxt" style="gold" />
  </Popup>
);

/**
 * At 360 the row fits the list, which has 390 - 14 - 14 = 362.
 */
const record = (
  <Skin width={360} height={28}>
    <Label id="descTxt" style="text" size={17} verticalCenter={0} />
  </Skin>
);

/**
 * The names given as `itemRenderer` above, such as `WushenRecordItem`, are keys here too, so a new
 * name has to be entered in both places.
 */
export const skins: Record<string, SkinData> = {
  LingXiaoTowerFrame: frame,
  WushenTowerFrame: view,
  WushenRankingFrame: ranking,
  PersonalRankView: page('PersonalRankItem'),
  AllianceRankView: page('AllianceRankItem'),
  PersonalRankItem: player,
  AllianceRankItem: league,
  WushenRecordFrame: records,
  WushenRecordItem: record,
};
