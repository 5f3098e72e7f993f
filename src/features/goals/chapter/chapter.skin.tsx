/*
 * Describes the look of the chapter screens as data: the stage panel, a single die, the dialog
 * before a roll, the ranking, the popup with what was won and the map of lands. The trees hold no
 * behaviour. Parts that change carry an id, and code reaches them as fields of the same name, as
 * the tests do with panel.challengeBtn or map.mapScroller, so an id is a contract with the views.
 * Some skins are made to fit inside another, such as the row of winnings in its popup, and must
 * keep matching measures. At the end the trees are gathered in one record under the names of their
 * views.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Actions,
  Card,
  CardGround,
  color,
  Frame,
  FrameGround,
  familyColor,
  PlaceGround,
  Popup,
  RowList,
} from '#widgets/look/index';
import { LAND } from './land.ts';

/**
 * Counts from 1 because the number becomes part of the id, rollImg_1 to rollImg_6, and also gives
 * the position in a grid of three columns. Die 4 has (4 - 1) % 3 = 0, so it stands at x 92 like
 * die 1, but in the lower line at y 126.
 */
const DICE = [1, 2, 3, 4, 5, 6];
/**
 * The place is text, id suffix and position at once: place 3 shows "3", owns rankLab_3 and
 * levelTxt_3, and lies at top (3 - 1) * 20 = 40. The five lines together are 100 high, which has
 * to fit into the card of 116.
 */
const PLACES = [1, 2, 3, 4, 5];
/** The scene is a road through the stages of the chapter, and below it is what else there is to know. */
const SCENE = 352;
/**
 * The content of the panel starts below the scene, so anything that belongs on the road needs a
 * negative top. The stage group uses 100 - 368 = -268. Because the value is derived from SCENE,
 * the group keeps its distance from the top of the road when the height of the scene changes.
 */
const SCENE_ABOVE = SCENE + 16;
const STAGES = [54, 250, 134, 294, 230, 290, 304, 230, 402, 180];
/**
 * The card with the ranks begins exactly where the rewards end: their group has top 110 and height
 * 104, which makes 214. If the rewards grow, this has to grow with them, or the two overlap.
 */
const RANKS = 214;

/**
 * The four buttons at the top need 4 * 105 + 3 * 8 = 444 in width, so a longer label has no room
 * to widen its button. challengeBtn has no labelKey because its label changes with the state of
 * the boss, "Challenge" before the fight and "Claim" after it. rollGroup comes last so that it
 * lies over the rest: it reaches from 0 to 250 and covers the chapter, the rewards and the first
 * 36 of the rank card. It has to be hidden again when the rolls are over.
 */
const panel = (
  <Frame
    family="battle"
    scene={{ view: 'gate', height: SCENE, road: { id: 'stageList', stops: STAGES, touchChildren: false } }}
    height={784}
  >
    <Group left={6} top={100 - SCENE_ABOVE} width={210}>
      <Group id="stageGroup" height={20}>
        <ProgressBar id="stageBar" kind="thin" width={130} verticalCenter={0} />
        <Label id="stageLab" style="text" bold left={140} verticalCenter={0} shadow={4} />
      </Group>
      <Label id="descLab" style="count" size={19} bold top={22} shadow={4} />
      <Label id="descLab1" style="count" size={17} top={44} maxWidth={210} shadow={4} />
    </Group>
    <Group
      left={0}
      right={0}
      top={-2}
      height={38}
      layout={columns({ gap: 8, align: 'middle', justify: 'center' })}
    >
      <Button id="mapBtn" labelKey="chapter_map" kind="small" width={105} />
      <Button id="raidBtn" labelKey="raid7" kind="small" width={105} />
      <Button id="fairyBtn" labelKey="chapter_fairy" kind="small" width={105} />
      <Button id="chapterBtn" labelKey="seven_chapter_entry" kind="small" width={105} />
    </Group>

    <Group left={0} right={0} top={42} height={72}>
      <Part is="ImageIcon" id="chapterIcon" width={60} height={60} left={4} top={2} touchEnabled />
      <Label id="chapterProDescLab" textKey="task41" style="heading" size={20} left={84} top={0} />
      <Label id="chapterProLab" style="quiet" right={0} top={3} />
      <ProgressBar id="chapterBar" kind="family" left={84} right={0} top={28} />
      <Label id="chapterRangeLab" style="quiet" left={84} top={46} />
    </Group>

    <Group left={0} right={0} top={110} height={104}>
      <Group layout={rows({ gap: 10 })} top={8}>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Part is="ImageIcon" id="goldIcon" width={26} height={26} />
          <Label id="goldLab" style="text" />
        </Group>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Part is="ImageIcon" id="expIcon" width={26} height={26} />
          <Label id="expLab" style="text" />
        </Group>
      </Group>
      <List id="itemGroup" itemRenderer="GoodsNameRenderer" left={116} layout={columns({ gap: 0 })} />
      <Group id="skillGroup" right={-6} top={4} width={74} height={100}>
        <Part is="ImageIcon" id="skillIcon" width={50} height={50} horizontalCenter={0} />
        <Group left={0} right={0} top={51} layout={rows({ gap: 0, align: 'center' })}>
          <Label
            id="skillNameLab"
            style="text"
            size={14}
            width={74}
            textAlign="center"
            lineSpacing={-2}
            maxLines={2}
            shrinks
          />
          <Label id="skillChapterLab" style="quiet" size={14} />
        </Group>
      </Group>
    </Group>

    <Card left={0} right={0} top={RANKS} height={116} padding={[12, 8]}>
      {PLACES.map((place) => (
        <Group left={0} width={222} top={(place - 1) * 20} height={20}>
          <Label text={String(place)} style="gold" size={17} left={0} />
          <Label id={`rankLab_${place}`} style="text" size={17} left={24} />
          <Label id={`levelTxt_${place}`} style="quiet" size={17} right={0} />
        </Group>
      ))}
      <Label id="nextLab" style="quiet" right={0} top={0} width={146} textAlign="right" maxLines={3} />
      <Button id="rankBtn" labelKey="task36" kind="small" right={0} bottom={0} />
    </Card>

    <Actions>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="jumpLab" style="quiet" />
        <Button id="jumpBtn" labelKey="chapter_roll" />
        <Button id="challengeBtn" kind="main" />
        <Button id="roadBtn" kind="main" labelKey="chapter_road" />
        <Label id="challengeLab" style="quiet" />
      </Group>
    </Actions>

    <Group id="rollGroup" left={0} right={0} top={0} height={250}>
      <CardGround fillAlpha={0.92} lineColor={color.panelLine} />
      {DICE.map((die) => (
        <Image
          id={`rollImg_${die}`}
          source="task_json.dice_1_png"
          width={64}
          height={64}
          x={92 + ((die - 1) % 3) * 94}
          y={die > 3 ? 126 : 38}
        />
      ))}
      <Label id="rollLab" style="number" horizontalCenter={0} bottom={24} />
    </Group>
  </Frame>
);

/**
 * The anchor is half of the picture, 96 / 2 = 48, and the position half of the skin, 140 / 2 = 70.
 * So the die sits in the middle and turns or scales about its own centre. A new picture size needs
 * a new anchor as well.
 */
const die = (
  <Skin width={140} height={140}>
    <Image
      id="dieImg"
      source="task_json.dice_1_png"
      width={96}
      height={96}
      anchorX={48}
      anchorY={48}
      x={70}
      y={70}
    />
  </Skin>
);

/**
 * descLab has neither text nor textKey, so its words must be set by code before the player reads
 * them. Title and button share the key chapter_roll and therefore change together.
 */
const ask = (
  <Popup titleKey="chapter_roll">
    <Label id="descLab" style="text" width={340} textAlign="center" lineSpacing={4} />
    <Part is="CountPicker" id="countPicker" />
    <Button id="sureBtn" labelKey="chapter_roll" kind="primary" />
  </Popup>
);

/**
 * The three heads stand over the columns of the row skin below: 14 beside 16 for the rank, 110 for
 * the name, and 14 from the right for the level. Move them together. The scroller ends 64 above
 * the bottom, which leaves room for the player's own rank at 28 and the note at 0. The list is
 * virtual, so a row object can stand for different entries while scrolling and must not keep state
 * of its own.
 */
const ranking = (
  <Frame
    family="battle"
    scene={{ view: 'gate-pine-ranks', podium: { id: 'topList' } }}
    titleKey="chapter_ranks"
    height={776}
  >
    <Label id="headLab1" textKey="task37" style="quiet" left={14} />
    <Label id="headLab2" textKey="task38" style="quiet" left={110} />
    <Label id="headLab3" textKey="task39" style="quiet" right={14} />
    <Scroller left={0} right={0} top={28} bottom={64} horizontal="off">
      <List id="rankList" layout={rows({ gap: 7, align: 'justify', virtual: true })} />
    </Scroller>
    <Label id="myRankLab" style="gold" left={4} bottom={28} />
    <Label id="myChapterLab" style="gold" right={4} bottom={28} />
    <Label id="noteLab" textKey="task40" style="quiet" size={15} horizontalCenter={0} bottom={0} />
  </Frame>
);

/**
 * One row of the ranking. With its fixed height of 52 and the list's gap of 7, rows follow each
 * other every 59, so the third one starts at 118.
 */
const place = (
  <Skin height={52}>
    <PlaceGround />
    <Label id="rankLab" style="number" size={26} left={16} verticalCenter={0} />
    <Label id="nameLab" style="text" left={110} verticalCenter={0} />
    <Label
      id="levelLab"
      style="number"
      size={24}
      textColor={familyColor.accent}
      right={14}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The inner part keeps 14 free on both sides, and 448 - 28 = 420 is the very width of the row skin
 * that follows. No height is given here, as the amount of goods differs from chapter to chapter.
 */
const won = (
  <Skin width={448}>
    <FrameGround />
    <Part is="TaskGoItem" id="goItem" left={14} right={14} top={0} />
  </Skin>
);

/**
 * Title, goods and the closing label are stacked by the layout rather than placed by hand, so the
 * label moves down as the goods fill more lines. With four tiles to a line, six goods take two
 * lines.
 */
const wonRow = (
  <Skin width={420}>
    <Group left={0} right={0} layout={rows({ gap: 16, align: 'center', padding: { top: 18, bottom: 16 } })}>
      <Label id="levelLab" style="title" />
      <List
        id="goodsGroup"
        itemRenderer="GoodsNameRenderer"
        layout={tiles({ columns: 4, gap: 14, align: 'center' })}
      />
      <Label id="moreLab" style="quiet" />
    </Group>
  </Skin>
);

/**
 * The frame takes its height from LAND, as the rows do, so the window onto the map grows with the
 * lands. scrollerId gives the scroller inside RowList a name of its own, which is needed to scroll
 * to the land where the player walks.
 */
const map = (
  <Frame family="battle" titleKey="chapter_map" height={LAND.height + 50}>
    <RowList id="mapList" gap={LAND.gap} virtual scrollerId="mapScroller" />
  </Frame>
);

/**
 * The order is the stacking: the card at the back, the picture over it at the full size of the
 * skin, and the nodes on top. With nodeGroup before mapIcon the picture would cover the nodes.
 */
const land = (
  <Skin width={444} height={LAND.height}>
    <Rectangle fill radius={8} color={color.card} lineColor={color.cardLine} />
    <Part is="ImageIcon" id="mapIcon" width={444} height={LAND.height} />
    <List id="nodeGroup" fill />
  </Skin>
);

/**
 * The keys are plain strings, so the compiler does not notice a misspelt one. Those of the popups
 * are also the names registered in feature.ts, and TaskGoItem is named again by the Part inside
 * the popup skin. A rename has to reach all these places.
 */
export const skins: Record<string, SkinData> = {
  TaskLeaderView: panel,
  TaskLeaderAnimeView: die,
  ChapterRollFrame: ask,
  ChapterRankFrame: ranking,
  ChapterRankItem: place,
  TaskGoPopUi: won,
  TaskGoItem: wonRow,
  ChapterMapPopUi: map,
  TaskMapItem: land,
};
