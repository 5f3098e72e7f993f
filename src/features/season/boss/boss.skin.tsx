/*
 * Lays out the screens, popups and rows of the season boss and exports them by name. The ids tie
 * each layout to its class: they match the fields declared there, so a renamed id needs a renamed
 * field. Texts come from keys, except where a class fills a label at run time. What shares a place
 * here relies on the class to show just one of the parts.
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
} from '#engine/skin/parts';
import { Card, color, Frame, MainAction, MapPanel, Popup, RowList, Showcase } from '#widgets/look/index';

/**
 * Only the frame around the tabs; the pages inside have the skins lobby and trade.
 */
const frame = <Frame family="battle" titleKey="season_title" height={806} tabs />;

/**
 * Height of the scene, from which the blocks below are placed: the prize card starts at 416 and
 * ends at 534, and the row of tries starts at 548. A change here moves both, while revivalTxt
 * hangs from the bottom and stays.
 */
const LAIR = 404;

/**
 * Both main actions stand here without a position of their own; SeasonBossView shows at most one
 * of them at a time.
 */
const lobby = (
  <Skin>
    <Showcase family="battle" view="dusk-rock-gate-lair" height={LAIR}>
      <Group left={8} top={8} layout={columns({ gap: 8 })}>
        <Button id="rankBtn" kind="pill" labelKey="revivie8" />
        <Button id="awardBtn" kind="pill" labelKey="season_boss_prizes" />
        <Button id="changeSeasonBtn" kind="pill" labelKey="season_change" />
      </Group>
      <Button id="helpBtn" kind="round" label="?" right={8} top={6} />
      <Part is="LastRound" id="lastRound" bottom={0} />
    </Showcase>
    <Group left={0} right={0} top={LAIR + 12} height={118}>
      <Card fill />
      <Label textKey="season_boss_0" style="gold" left={14} top={9} />
      <Part is="PreviewList" id="preGroup1" left={10} width={424} top={38} />
    </Group>
    <Group
      left={0}
      right={0}
      top={LAIR + 144}
      height={44}
      layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
    >
      <Label textKey="season_boss_tries" style="text" />
      <Label id="ppTxt" style="number" size={22} />
      <Button id="addBtn" kind="round" label="+" />
    </Group>
    <Label id="revivalTxt" style="gold" size={22} left={0} right={0} textAlign="center" bottom={72} />
    <MainAction id="challengeBtn" labelKey="37" />
    <MainAction id="prepareBtn" />
  </Skin>
);

/**
 * The list starts at 184, 12 below the picture of 172; a new picture height needs a new top.
 */
const trade = (
  <Skin>
    <Showcase family="battle" view="dawn-pagoda-claws-trade" height={172} />
    <RowList id="bagList" itemRenderer="BagRow" virtual top={184} />
  </Skin>
);

/**
 * SeasonBossUIView hides rewardBtn until something is won, and leaves addHurtTxt empty without a
 * team bonus.
 */
const onMap = (
  <MapPanel palette="battle" width={158}>
    <Label style="gold" textKey="season_boss_left" />
    <Part is="TimeLabel" id="timeLab" style="number" size={20} textColor={color.text} />
    <Button id="stageBtn" kind="small" labelKey="season_boss_stages" />
    <Button id="rewardBtn" kind="small" labelKey="pboss33" />
    <Button id="teamBtn" kind="smallPrimary" labelKey="pboss17" />
    <Label id="addHurtTxt" style="quiet" width={146} textAlign="center" />
  </MapPanel>
);

const stages = (
  <Popup family="battle" width={470} titleKey="107">
    <List id="itemList" itemRenderer="SeasonBossStageItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/**
 * The button and the claimed mark take the same box, 112 wide and 12 from the right, because draw
 * shows one or the other. The box starts at 316, and the prizes end at 298.
 */
const stage = (
  <Skin width={440} height={104}>
    <Card fill />
    <Label id="titleTxt" style="text" left={12} top={7} />
    <Label id="progTxt" style="quiet" right={12} top={8} />
    <Part is="PreviewList" id="previewList" left={8} width={290} top={32} />
    <Button id="getBtn" kind="smallPrimary" labelKey="funny4" right={12} top={48} width={112} />
    <Group id="getImg" right={12} top={48} width={112} height={36}>
      <Label textKey="activity_claimed" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Only the list of places scrolls. A row of 78 and a gap of 7 make 85, so 380 holds four rows and
 * part of a fifth.
 */
const awards = (
  <Popup family="battle" width={470} titleKey="22">
    <Label textKey="season_boss_0" style="gold" />
    <Part is="PreviewList" id="goodsGroup" width={424} />
    <Label textKey="season_boss_1" style="gold" />
    <Label textKey="season_boss_2" style="quiet" />
    <Scroller width={440} height={380} horizontal="off">
      <List id="itemList" itemRenderer="SeasonBossAwardItem" layout={rows({ gap: 7 })} />
    </Scroller>
  </Popup>
);

const award = (
  <Skin width={440} height={78}>
    <Card fill />
    <Label id="descTxt" style="heading" size={20} left={16} verticalCenter={0} />
    <Part is="PreviewList" id="item" left={140} width={290} verticalCenter={0} />
  </Skin>
);

/**
 * The keys are class names, and SeasonBossUIView hands its own to the base class as a string. The
 * two item skins also share their names with the itemRenderer entries above and with parts.ts.
 */
export const skins: Record<string, SkinData> = {
  SeasonBossFrame: frame,
  SeasonBossView: lobby,
  SeasonBossTradeView: trade,
  SeasonBossUIView: onMap,
  SeasonBossStageFrame: stages,
  SeasonBossStageItem: stage,
  SeasonBossAwardPop: awards,
  SeasonBossAwardItem: award,
};
