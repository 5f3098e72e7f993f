/*
 * Describes the looks of the camp screens, popups and map panel as trees of parts, and exports
 * them in one record by name. Code and look meet in the ids: a part with the id luckLab fills the
 * field luckLab that the view declares, so both must change together. Small functions build what
 * recurs, such as the mountain page, the figure of a boss and the grid of goods. Labels without a
 * textKey are left for the code to fill.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Frame,
  MainAction,
  MapPanel,
  Popup,
  ResultPanel,
  Road,
  Showcase,
  Strip,
} from '#widgets/look/index';

const frame = <Frame family="battle" titleKey="camps_title" height={792} tabs />;

/**
 * The lower half of the mountain page hangs on this height: the card begins at 470 + 32 = 502 and
 * the goods in it at 532. A change moves them together.
 */
const ROAD = 470;

/** The lairs on their way up, on the land of the road. */
const NEAR = [90, 508, 290, 498, 392, 378, 186, 378, 80, 250, 290, 240];
/**
 * The road of NEAR mirrored: the first number of a pair is 472 less its counterpart, the second is
 * the same. So 90, 508 becomes 382, 508. Whoever moves a stop on one road has to move its twin to
 * keep them alike.
 */
const FAR = [382, 508, 182, 498, 80, 378, 286, 378, 392, 250, 182, 240];

/**
 * Serves the inner and the outer view, which share the fields of MonsterCampView and differ here
 * in background and stops. The tally of lucky finds lies over the road with touch switched off, so
 * it doesn't catch taps meant for what is beneath.
 */
const mountain = (view: string, stops: readonly number[]) => (
  <Skin>
    <Road family="battle" view={view} id="itemList" requireSelection top={-12} height={ROAD} stops={stops} />
    <Group left={0} top={0} height={34} touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={17} color={0x17131a} fillAlpha={0.78} />
      <Group height={34} layout={columns({ gap: 8, align: 'middle', padding: { left: 14, right: 14 } })}>
        <Label style="count" textKey="camps_luck" />
        <Label id="luckLab" style="number" size={22} />
      </Group>
    </Group>
    <Group right={0} top={0} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="disFallBtn" kind="pill" labelKey="pboss40" />
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <Label id="mapPic" style="heading" size={24} left={2} top={ROAD - 4} />
    <Label id="needLab" style="text" right={2} top={ROAD} />
    <Card left={0} right={0} top={ROAD + 32} height={102} />
    <Label style="gold" textKey="camps_spoils" left={12} top={ROAD + 38} />
    <Part is="PreviewList" id="previewGroup" left={10} width={424} top={ROAD + 62} />
    <MainAction id="challengeBtn" labelKey="moncamp2" />
  </Skin>
);

/**
 * The scene starts at 52 and so ends at 378. The life bar (388) and the two cards (414) are placed
 * from this height and follow it.
 */
const SCENE = 326;

/**
 * The right column repeats the left one 230 further on: 10 becomes 240 and 4 becomes 234. That
 * fits a card of 214 at the right edge of a page 444 wide. The challenge button, the prepare
 * button and the note of the kill share the foot of the page; MonsterDevilView shows one of the
 * three at a time.
 */
const devil = (
  <Skin>
    <Strip id="itemList" top={0} left={0} right={0} />
    <Showcase family="forge" view="dusk-dead-bones-devils" height={SCENE} top={52}>
      <Group right={10} top={12} layout={columns({ gap: 8, align: 'middle' })}>
        <Button id="auctionBtn" kind="pill" labelKey="camps_auction" />
        <Button id="helpBtn" kind="round" label="?" />
      </Group>
      <Part is="LastRound" id="lastRound" bottom={0} />
    </Showcase>
    <ProgressBar id="proBar" kind="life" left={4} right={70} top={SCENE + 62} />
    <Label id="proLab" style="count" size={16} right={4} top={SCENE + 59} />
    <Card left={0} width={214} top={SCENE + 88} height={118} />
    <Label style="gold" textKey="camps_for_all" left={10} width={196} maxLines={1} shrinks top={SCENE + 95} />
    <Part is="PreviewList" id="preGroup1" left={4} width={208} top={SCENE + 122} />
    <Card right={0} width={214} top={SCENE + 88} height={118} />
    <Label
      style="gold"
      textKey="camps_for_owner"
      left={240}
      width={196}
      maxLines={1}
      shrinks
      top={SCENE + 95}
    />
    <Part is="PreviewList" id="preGroup2" left={234} width={208} top={SCENE + 122} />
    <Label id="countDownLab" style="heading" size={22} horizontalCenter={0} bottom={72} />
    <Label id="hadKill" style="quiet" textKey="camps_beaten" horizontalCenter={0} bottom={24} />
    <MainAction id="challengeBtn" labelKey="moncamp2" />
    <MainAction id="prepareBtn" />
  </Skin>
);

/**
 * The id is fixed, so a skin can hold one such figure. For a height of 150 the group is 164 high
 * and the figure stands at y 156, in the middle of the width.
 */
const someone = (tall: number) => (
  <Group width={300} height={tall + 14}>
    <Part is="SubjectView" id="monster" tall={tall} broad={280} x={150} y={tall + 6} />
  </Group>
);

/**
 * Neither the title nor the two buttons have a text key, because MonsterDevilEnterPopui writes
 * them; the label of goBtn changes with its countdown.
 */
const call = (
  <Popup family="battle">
    {someone(150)}
    <Label id="desc" style="text" width={360} textAlign="center" />
    <Group layout={columns({ gap: 14 })}>
      <Button id="cancelBtn" kind="plain" />
      <Button id="goBtn" kind="primary" />
    </Group>
  </Popup>
);

// On the maps

const panel = (
  <MapPanel palette="battle" width={158}>
    <Label id="infoLab" style="text" size={15} width={144} lineSpacing={3} />
    <Button id="rewardBtn" kind="small" labelKey="pboss33" />
    <Button id="inviteBtn" kind="small" labelKey="moncamp47" />
    <Button id="moreBtn" kind="smallPrimary" />
  </MapPanel>
);

/**
 * The id becomes the name of the field in the code. Seven goods make a row of five and a centred
 * row of two.
 */
const goods = (id: string) => (
  <List id={id} itemRenderer="GoodsItemRenderer" layout={tiles({ columns: 5, gap: 10, align: 'center' })} />
);

/**
 * The owner's goods come before those for everybody, with a note for an empty list after either
 * grid. The rowList is there for its id alone: it is invisible and takes no room in the layout.
 */
const result = (
  <ResultPanel>
    <Label id="descLab" style="text" percentWidth={100} textAlign="center" wordWrap />
    <Label style="gold" textKey="camps_for_owner" />
    {goods('group1')}
    <Label id="emptyDesc" style="quiet" textKey="moncamp80" />
    <Label style="gold" textKey="camps_for_all" />
    {goods('group2')}
    <Label id="emptyDesc2" style="quiet" textKey="moncamp79" />
    <Group id="rowScroller" />
    <List id="rowList" includeInLayout={false} visible={false} />
  </ResultPanel>
);

const preview = (
  <Popup family="battle">
    <Label id="desc" style="text" width={360} textAlign="center" />
    {goods('preGroup')}
  </Popup>
);

const luck = (
  <Popup family="battle" titleKey="camps_lucky">
    {someone(170)}
    <Label id="nameLab" style="heading" />
    <Label style="quiet" textKey="camps_lucky_note" />
    <Button id="gotoBtn" kind="primary" />
  </Popup>
);

/**
 * The keys repeat the names of the view classes letter for letter, the ending Popui included. Keep
 * them alike when a class is renamed.
 */
export const skins: Record<string, SkinData> = {
  MonsterCampFrame: frame,
  MonsterCampView: mountain('mist-pine-rock-camps', NEAR),
  MonsterCampOuterView: mountain('frost-dead-rock-peaks', FAR),
  MonsterDevilView: devil,
  MonsterDevilEnterPopui: call,
  CampPanel: panel,
  MonsterDevilResultView: result,
  MonsterDevilRewardPopui: preview,
  MonsterCampLuckBossView: luck,
};
