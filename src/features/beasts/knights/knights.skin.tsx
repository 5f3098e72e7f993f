/*
 * Describes the look of the hall as data: the frame, the page of the knights, the page shared by
 * masks and shadows, the card in its list, the ranking and the popup that shows a card. Logic
 * stays in the classes; a skin holds parts, ids and places. The table at the end ties each look to
 * a name, and the constants between the looks hold the sizes that several parts must agree on.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  Path,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons } from '#widgets/growth/looks/index';
import { PartSetLook, StarCardLook } from '#widgets/growth/sets/index';
import {
  Card,
  Chosen,
  Frame,
  Laurels,
  MainAction,
  NameStrip,
  OnShow,
  Popup,
  RedDot,
  RowList,
  Showcase,
} from '#widgets/look/index';

const HEIGHT = 784;

const frame = (
  <Frame
    family="clan"
    scene={{ view: 'gate-lantern-knights', height: LAND_HEIGHT }}
    titleKey="knights_title"
    height={HEIGHT}
    tabs
  />
);

const knights = PartSetLook({
  words: true,
  spare: 124,
  gains: 40,
  instead: (
    <Card fill padding={[12, 0]}>
      <Label
        id="attrTxt"
        style="gold"
        size={17}
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
      />
    </Card>
  ),
  children: [
    <SceneButtons lined>
      <Button id="typeBtn" kind="entry" />
      <Button id="enterBtn" kind="entry" />
      <Button id="goalGiftBtn" kind="entry" />
    </SceneButtons>,
    <Part is="RaiseAllButton" id="oneKeyBtn" kind="small" labelKey="knight45" right={0} top={3} />,
  ],
});

/**
 * Three cells and two gaps make a row of 3 × 141 + 2 × 10 = 443. The curtains below are drawn in
 * fixed coordinates for this width: the drapes reach from 0 to 30 and from 111 to 141, and the
 * middle of the valance lies at 70.5, where the figure stands as well. Whoever changes the width
 * has to redraw these paths.
 */
const CELL = { width: 141, height: 100 } as const;
const GAP = 10;
/**
 * Where the list begins, which leaves the strip above it to the two group buttons, the stars and
 * the line with the level.
 */
const TABS = 46;
/**
 * The level text starts at 22, just under a star of this size, so a larger star would run into it.
 */
const STARS = 20;

/**
 * Masks and shadows use this one look, so a change here shows on both pages. The lower parts are
 * stacked by their distance from the bottom: the card covers 70 to 124, and `nowNext` begins at
 * 132, which leaves a gap of 8. Inside the card `descLab` spans the full width, beneath the cost
 * of a star and its button, so a long text shown together with them would overlap.
 */
const collection = (
  <Skin>
    <SceneButtons lined>
      <Button id="levelsBtn" kind="entry" />
      <Button id="rankBtn" kind="entry" />
      <Button id="showBtn" kind="entry" />
      <Button id="combineImg" kind="entry" />
      <Button id="goalGiftBtn" kind="entry" />
    </SceneButtons>
    <Group left={0} top={0} layout={columns({ gap: 6 })}>
      <ToggleButton id="upGodBtn" kind="choice" width={102} />
      <ToggleButton id="gostGodBtn" kind="choice" width={102} />
    </Group>
    <Part is="StarRow" id="starView" places={10} size={STARS} right={2} top={0} />
    <Label id="gradeTxt" style="quiet" size={15} right={4} top={22} />
    <List
      id="cardList"
      left={0}
      top={TABS}
      itemRenderer="KnightCollectionItemRender"
      requireSelection
      layout={tiles({ columns: 3, gap: GAP })}
    />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={132} height={62} />
    <Card left={0} right={0} bottom={70} height={54} padding={[10, 0]}>
      <Label
        id="descLab"
        style="quiet"
        size={17}
        left={0}
        right={0}
        verticalCenter={0}
        textAlign="center"
        maxLines={2}
      />
      <Group left={0} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Part is="CostLine" id="starLine" />
      </Group>
      <Part
        is="RaiseButton"
        id="upBtn"
        kind="plain"
        width={150}
        right={0}
        verticalCenter={0}
        labelKey="store005"
      />
    </Card>
    <Laurels id="maxGradeTxt" horizontalCenter={0} bottom={18} />
    <MainAction is="RaiseButton" id="upgradeBtn" holds>
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/** The curtains of a little stage. */
const Curtains = (): PartData => (
  <Group fill clipRadius={8} touchChildren={false}>
    <Path d="M0 0 H30 C26 34 16 60 0 72 Z M141 0 H111 C115 34 125 60 141 72 Z" color={0x8e2a2c} />
    <Path
      d="M0 0 H141 V9 C129 19 115 19 106 10 C97 19 80 19 70.5 10 C61 19 44 19 35 10 C26 19 12 19 0 9 Z"
      color={0xb8403a}
      lineColor={0xe8c27a}
      lineWidth={1.5}
    />
  </Group>
);

/**
 * Later parts are drawn over earlier ones: the figure stands before the curtains, and the dot lies
 * on top of everything. `lockImg` takes the same corner as `gradeGroup`, 22 pixels wide within its
 * minimum of 28, so the two are alternatives and would cover each other if both were visible.
 */
const card = (
  <Skin {...CELL}>
    <OnShow id="groundRect" />
    <Curtains />
    <Part is="SubjectView" id="subjectView" x={CELL.width / 2} y={76} tall={70} broad={90} />
    <NameStrip size={16} />
    <Group id="gradeGroup" left={5} top={5} height={24} minWidth={28}>
      <Rectangle fill radius={6} color={0x17131a} fillAlpha={0.8} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 6, right: 6 } })}>
        <Label id="gradeLab" style="button" size={18} />
      </Group>
    </Group>
    <Label id="noteLab" style="count" size={16} right={8} bottom={30} />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={22} height={22} left={7} top={6} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={22} height={22} right={7} bottom={32} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Headings, rows and the player's own line share this width, so their edges stay aligned. The
 * popup is 32 wider.
 */
const RANKING = 436;

const ranking = (
  <Popup width={RANKING + 32}>
    <Group width={RANKING} height={22}>
      <Label style="quiet" textKey="knight037" left={14} />
      <Label style="quiet" textKey="knight038" left={132} />
      <Label style="quiet" textKey="knight039" right={14} />
    </Group>
    <RowList id="rankList" itemRenderer="HeadRankRow" virtual width={RANKING} height={430} />
    <Card width={RANKING} height={40} padding={[14, 0]}>
      <Label id="myRankTxt" style="gold" verticalCenter={0} />
      <Label id="myCardCapTxt" style="text" right={0} verticalCenter={0} />
    </Card>
  </Popup>
);

const SHOWN = 444;

const shown = (
  <Popup width={472} family="clan" titleKey="knights_title">
    <Showcase family="clan" view="pavilion-lantern-masks" width={SHOWN} height={216} />
    <Label id="ownerLab" style="text" />
    <Part is="StarRow" id="starView" places={10} size={26} />
    <Group layout={columns({ gap: 20 })}>
      <Label id="gradeLab" style="gold" />
      <Label id="proLab" style="quiet" size={17} />
    </Group>
  </Popup>
);

/**
 * The two pages of a collection point to the same object. The names of the three pages match the
 * tab ids in `feature.ts`, so renaming one of them concerns both places.
 */
export const skins: Record<string, SkinData> = {
  KnightFrame: frame,
  KnightCardView: knights,
  KnightItemView: StarCardLook({
    titleKey: 'knights_cards',
    family: 'clan',
    view: 'gate-lantern-knights',
    places: 5,
  }),
  KnightMaskView: collection,
  KnightShadowView: collection,
  KnightCollectionItemRender: card,
  KnightCollCardRank: ranking,
  KnightCardShow: shown,
};
