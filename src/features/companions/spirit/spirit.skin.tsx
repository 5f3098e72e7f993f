/*
 * Lays out the spirits' pages and popups as data: levels, stars and gear as pages, an evolution
 * and its preview as popups, and the small cells that their lists repeat. Nothing here acts by
 * itself; code finds the parts by their ids, and the tests tap and read them by the same ids. On
 * the three pages the upper parts hang from the top and the lower ones from the bottom, so the
 * space between them takes up differences in height.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { LAND_HEIGHT } from '#widgets/growth/looks/index';
import { Card, Chosen, MainAction, PageAreaLook, Popup, Showcase } from '#widgets/look/index';

const FAMILY = { family: 'companions' } as const;
/** Of the land in which a spirit stands. */
const SCENE = 260;
/**
 * Room kept at the foot of a page for its buttons; whatever stands above adds its own distance to
 * this. The buttons of the levels page take 62 of it.
 */
const ACTION = 70;
/**
 * Height of the NowNext strip. It starts at 70 + 6 = 76 from the bottom and ends at 168, so the
 * level bar at 70 + 92 + 20 = 182 keeps 14 clear of it.
 */
const GIVES = 92;

/**
 * buyGrop and upGrop take the same place beside the cost, so they can't both be on show: the first
 * holds the button that wakes the spirit, the second those that raise it by one level or by many.
 */
const levels = (
  <Skin>
    <Showcase {...FAMILY} view="pagoda-lotus-spirits" height={SCENE}>
      <Group left={8} top={8} layout={tiles({ columns: 5, columnGap: 8 })}>
        <Button id="pillBtn" kind="entry" />
        <Button id="pctPillBtn" kind="entry" />
        <Button id="evolutionBtn" kind="entry" labelKey="soul71" />
        <Button id="skillDesBtn" kind="entry" labelKey="imm133" />
        <Button id="attrBtn" kind="entry" labelKey="imm37" />
        <Part is="WarOrderButton" id="advanceBtn" warOrder={8} />
        <Button id="buyBtn" kind="entry" labelKey="spirit1" />
      </Group>
    </Showcase>
    <List
      id="skillGroup"
      itemRenderer="ImmortalSkillItem"
      layout={columns({ gap: 2, justify: 'center' })}
      left={0}
      right={0}
      top={SCENE + 20}
      height={86}
    />
    <Part is="LevelBar" id="culPro" left={0} right={0} bottom={ACTION + GIVES + 20} />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION + 6} height={GIVES} />
    <Group left={0} right={0} bottom={0} height={62}>
      <Group left={4} width={112} verticalCenter={-2} layout={rows({ gap: 2 })}>
        <Label id="typeName" style="quiet" textKey="store049" />
        <Part is="CostLine" id="costIcon" partly />
      </Group>
      <Group id="buyGrop" left={118} right={0} top={0}>
        <Part is="RaiseButton" id="activityBtn" kind="main" left={0} right={0} labelKey="public012" />
      </Group>
      <Group id="upGrop" left={118} right={0} top={0}>
        <Part is="RaiseButton" id="singUpBtn" kind="plain" left={0} width={126} top={8} labelKey="imm27" />
        <Part is="RaiseButton" id="autoUpBtn" kind="main" left={134} right={0} top={0} labelKey="imm56" />
      </Group>
    </Group>
  </Skin>
);

/**
 * Here upGrop is the cost line within the main action, while on the levels page the same id names
 * a group of buttons. useBtn starts at 260 - 48 = 212 and so lies over the lower edge of the
 * showcase.
 */
const stars = (
  <Skin>
    <Showcase {...FAMILY} view="willow-lotus-lanterns" height={SCENE}>
      <Group left={8} top={8}>
        <Button id="skillDesBtn" kind="entry" labelKey="imm133" />
      </Group>
    </Showcase>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={SCENE + 14} />
    <Part
      is="StarRow"
      id="starGroup"
      places={5}
      size={44}
      horizontalCenter={0}
      bottom={ACTION + GIVES + 22}
    />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION + 6} height={GIVES} />
    <MainAction is="RaiseButton" id="upstarBtn">
      <Part is="CostLine" id="upGrop" />
    </MainAction>
    <Button id="useBtn" kind="small" labelKey="imm2" right={10} top={SCENE - 48} />
  </Skin>
);

/** Five pieces stand on each side of the spirit. */
const CELL = 62;
const GAP = 7;
/**
 * Five cells and the four gaps between them, with 10 above and 10 below: 310 + 28 + 20 = 358. A
 * change to CELL or GAP moves the card below along with it.
 */
const LAND = 5 * CELL + 4 * GAP + 20;
/**
 * Width from the outer edge of the left column of pieces to that of the right one. The column gap
 * is what two cells leave of it, 424 - 124 = 300, and the figure stands in that gap.
 */
const INNER = 424;
const SUITS = 92;
/** Names are wider than what they stand under. */
const CHOICE = 96;

/**
 * The list fills two columns row by row, so neighbours in its data face each other across the
 * spirit. Suits that don't fit into 444 scroll sideways: four choices of 96 with their gaps do
 * fit, five don't.
 */
const gear = (
  <Skin>
    <Showcase {...FAMILY} view="gate-lotus-wardrobe" height={LAND}>
      <Part is="SubjectView" id="figureView" tall={170} broad={230} horizontalCenter={0} top={236} />
      <Label id="nameLab" style="scene" size={30} horizontalCenter={0} top={10} />
      <Button id="attrBtn" kind="entry" labelKey="imm37" horizontalCenter={0} bottom={44} />
      <Part is="PowerView" id="fightView" horizontalCenter={0} bottom={4} />
      <List
        id="equipGroup"
        itemRenderer="SpiritEquipItem"
        left={10}
        top={10}
        layout={tiles({ columns: 2, columnWidth: CELL, columnGap: INNER - 2 * CELL, rowGap: GAP })}
      />
    </Showcase>
    <Card left={0} right={0} top={LAND + 10} height={74} padding={[12, 4]}>
      <Button id="masterBtn" kind="entry" left={-4} top={2} />
      <Label id="masterDesc" style="text" size={17} left={66} right={0} verticalCenter={0} maxLines={3} />
    </Card>
    <Group left={0} right={0} bottom={ACTION} height={SUITS}>
      <Scroller id="itemScroller" horizontalCenter={0} maxWidth={444} top={-4} bottom={0} vertical="off">
        <List
          id="itemList"
          itemRenderer="SpiritSuitItem"
          requireSelection
          layout={columns({ gap: 6, padding: 4 })}
        />
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-12} verticalCenter={-10} />
      <Button id="rightBtn" kind="round" label="›" right={-12} verticalCenter={-10} />
    </Group>
    <MainAction id="reloadingBtn" labelKey="role1" />
  </Skin>
);

const cell = (
  <Skin width={CELL}>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);
/** One of several, of which one is on show. */
const choice = (
  <Skin width={CHOICE}>
    <Group horizontalCenter={0}>
      <Part is="GrowthCell" id="cell" />
    </Group>
    <Group width={CELL} height={CELL} horizontalCenter={0} touchChildren={false}>
      <Chosen />
    </Group>
  </Skin>
);

/**
 * Leaves 14 on either side within the popup's 444; the preview keeps the same margin with 372 in
 * 400.
 */
const WIDTH = 416;

const evolution = (
  <Popup titleKey="soul71" width={444}>
    <Showcase {...FAMILY} view="willow-peony-change" width={WIDTH} height={LAND_HEIGHT}>
      <Label id="numView" style="text" size={20} bold textColor={0xf8f2e2} shadow={5} left={14} top={14} />
      <Button id="preBtn" kind="small" labelKey="soul72" right={12} top={12} />
    </Showcase>
    <List
      id="itemList"
      itemRenderer="SpiritUpItem"
      requireSelection
      layout={columns({ gap: 2, justify: 'center' })}
    />
    <Label id="conLab" style="text" size={18} width={WIDTH} textAlign="center" />
    <Group id="actionGroup" layout={columns({ gap: 12, align: 'middle' })}>
      <Label id="preLab" style="quiet" textKey="child25" />
      <Part is="CostLine" id="costItem" />
      <Part is="RaiseButton" id="upBtn" kind="main" width={220} labelKey="soul71" />
      <Button id="goBtn" kind="primary" labelKey="public150" />
    </Group>
  </Popup>
);

const preview = (
  <Popup titleKey="soul72" width={400}>
    <Showcase {...FAMILY} view="willow-peony-tomorrow" width={372} height={LAND_HEIGHT}>
      <Label id="numView" style="text" size={20} bold textColor={0xf8f2e2} shadow={5} left={14} top={14} />
      <Part is="GrowthCell" id="cell" right={12} top={12} />
    </Showcase>
  </Popup>
);

/**
 * The keys must match the names that lists give as itemRenderer, such as SpiritSuitItem. Suits and
 * evolutions share one look, as both are chosen from a row. The order in PageAreaLook is the order
 * of page numbers: levels 0, stars 1, gear 2.
 */
export const skins: Record<string, SkinData> = {
  SpiritPages: PageAreaLook('companions_levels', 'companions_stars', 'companions_suit'),
  SpiritUpgradeView: levels,
  SpiritStarView: stars,
  SpiritEquipView: gear,
  SpiritEquipItem: cell,
  SpiritSuitItem: choice,
  SpiritUpItem: choice,
  SpiritUpView: evolution,
  SpiritUpPreView: preview,
};
