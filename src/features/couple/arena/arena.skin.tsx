/*
 * Lays out the six skins of the arena: the standing of the own couple, the main screen, a row of
 * the rival list, the ranking popup, its champions and the dan popup. They hold places, styles and
 * text keys but no behaviour; the view classes find the parts by their ids, as CpArenaView does
 * with listGroup or goBtn. An id changed here must change in the class that declares it. The main
 * screen embeds the standing by name, and its list names the row in the same way.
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
  type PartProps,
  ProgressBar,
  rows,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, MainAction, PlaceGround, Popup, RowList, Showcase } from '#widgets/look/index';

/**
 * Shared by the standing panel and the rival rows, so that both fill the same breadth.
 */
const WIDTH = 444;
/**
 * Height of the standing panel and, in the main view, the top of listGroup and waitGroup, which
 * thus begin right below it. The card inside ends at 204 + 82 = 286, which leaves 4 free; a taller
 * card needs a larger number here.
 */
const STANDING = 290;

/** The emblem of the dan between the heads of the two, and where they stand. */
const standing = (
  <Skin width={WIDTH} height={STANDING}>
    <Showcase family="battle" view="gate-pine-couples" height={196}>
      <Group right={12} bottom={14} width={192} height={126}>
        <Image id="danBgImg" width={104} height={104} horizontalCenter={0} top={0} />
        <Image id="danImg" width={60} height={60} horizontalCenter={0} top={21} />
        <Part is="HeadCell" id="headItem" width={52} height={52} left={0} top={48} />
        <Part is="HeadCell" id="headItem2" width={52} height={52} right={0} top={48} />
        <Group left={0} width={52} top={104} height={20}>
          <Label id="vipLab" style="gold" size={16} stroke={3} horizontalCenter={0} />
        </Group>
        <Group right={0} width={52} top={104} height={20}>
          <Label id="vipLab2" style="gold" size={16} stroke={3} horizontalCenter={0} />
        </Group>
      </Group>
    </Showcase>
    <Card left={0} right={0} top={204} height={82} padding={[12, 8]}>
      <ProgressBar id="proBar" kind="family" left={0} right={100} top={4} />
      <Label id="proLab" style="text" right={0} top={0} />
      <Label id="coupleScoreLab" style="text" left={0} top={24} />
      <Label id="ownScoreLab" style="quiet" left={0} top={46} />
      <Label id="coupleRankLab" style="text" left={220} top={24} />
      <Label id="ownRankLab" style="quiet" left={220} top={46} />
    </Card>
  </Skin>
);

/**
 * Parts that lie on top of each other here are told apart by CpArenaView.updateState. listGroup
 * and waitGroup start at the same height, and one of them is hidden at any time. The four main
 * actions, fightBtn, goBtn, wallBtn and tokenBtn, get no position of their own, and the conditions
 * there leave just one of them visible. The bottom margins of 66 for the list and 70 for waitGroup
 * keep that strip free. requireSelection matters to the fight button, which challenges the
 * selected row.
 */
const view = (
  <Skin>
    <Group fill palette="battle">
      <Part is="CpArenaStandingView" left={0} top={0} />
      <Group left={8} top={6} layout={columns({ gap: 6 })}>
        <Button id="rankBtn" kind="pill" labelKey="462" />
        <Button id="rewardBtn" kind="pill" labelKey="107" />
        <Button id="ruleBtn" kind="pill" labelKey="CpArena22" />
        <Button id="helpBtn" kind="round" label="?" top={-2} />
      </Group>
      <Group id="listGroup" left={0} right={0} top={STANDING} bottom={0}>
        <Part is="TriesView" id="triesView" left={4} top={0} />
        <Button id="refreshBtn" kind="small" labelKey="shop4" right={0} top={2} />
        <Label id="nextLab" style="quiet" left={4} top={42} />
        <Label id="refreshLab" style="quiet" right={4} top={42} />
        <RowList id="rivalList" itemRenderer="CpArenaItem" requireSelection gap={4} top={64} bottom={66} />
        <MainAction id="fightBtn" labelKey="cp_arena_fight" />
      </Group>
      <Group
        id="waitGroup"
        left={0}
        right={0}
        top={STANDING}
        bottom={70}
        layout={rows({ gap: 12, align: 'center', justify: 'middle' })}
      >
        <Image id="bgImg" width={104} height={104} />
        <Group id="championsGroup" width={420} height={130}>
          <Part is="SubjectView" id="championView1" tall={118} broad={130} x={70} y={122} />
          <Part is="SubjectView" id="championView2" tall={118} broad={130} x={350} y={122} />
          <Group
            width={160}
            horizontalCenter={0}
            verticalCenter={0}
            layout={rows({ gap: 4, align: 'center' })}
          >
            <Label style="quiet" textKey="cp_arena_last" width={160} textAlign="center" />
            <Label id="championsLab" style="title" size={22} width={160} textAlign="center" />
          </Group>
        </Group>
        <Label id="waitLab" style="text" size={20} width={360} textAlign="center" lineSpacing={5} wordWrap />
        <Label id="timeLab" style="gold" size={24} />
        <Group id="prizeGroup" width={420} height={104}>
          <Card fill />
          <Label id="prizeLab" style="quiet" left={14} top={8} />
          <Part is="PreviewList" id="prizeList" left={12} width={396} top={32} />
        </Group>
      </Group>
      <MainAction id="goBtn" labelKey="CpArena5" />
      <MainAction id="wallBtn" labelKey="Cp115" />
      <MainAction id="tokenBtn" labelKey="cp_arena_prepare" />
    </Group>
  </Skin>
);

/**
 * One couple to challenge. The heads end at 50 and 96, and the texts start at 108. The gain sits
 * 40 from the right edge because the trophy takes up the space from 12 to 34.
 */
const rivals = (
  <Skin width={WIDTH} height={50}>
    <PlaceGround />
    <Part is="HeadCell" id="headCell1" width={42} height={42} left={8} verticalCenter={0} />
    <Part is="HeadCell" id="headCell2" width={42} height={42} left={54} verticalCenter={0} />
    <Label id="nameLab" style="text" left={108} top={4} />
    <Label id="powerLab" style="quiet" left={108} top={27} />
    <Label id="gainLab" style="number" size={22} right={40} verticalCenter={0} />
    <Image source="icons/seat/trophy.png" width={22} height={22} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * Room for one page of the ranking popup. The showcase of the champions takes its width from here,
 * too, so a change reaches both.
 */
const PAGES = { width: 436, height: 500 };

/**
 * pageGroup is an empty frame whose content comes from code. Its fixed size keeps the line of text
 * below it in place whichever page is open. The three buttons need at least 3 × 120 + 2 × 8 = 376
 * of the 436 the pages are wide.
 */
const ranks = (
  <Popup width={468}>
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="pageBtn1" kind="choice" labelKey="CpArena15" minWidth={120} />
      <ToggleButton id="pageBtn2" kind="choice" labelKey="CpArena16" minWidth={120} />
      <ToggleButton id="pageBtn3" kind="choice" labelKey="CpArena14" minWidth={120} />
    </Group>
    <Group id="pageGroup" {...PAGES} />
    <Label style="quiet" textKey="CpArena12" />
  </Popup>
);

/**
 * Builds one half of the winning couple. The index becomes part of the ids, so 1 gives figureView1
 * and nameLab1. The place is spread after the width and could therefore override it. Two halves of
 * 200 with margins of 14 take 428 of 436, which leaves 8 between them. The figure stands 34 above
 * the bottom to make room for the name.
 */
const champion = (index: 1 | 2, place: PartProps<'Group'>): PartData => (
  <Group width={200} {...place}>
    <Part
      is="SubjectView"
      id={`figureView${index}`}
      tall={190}
      broad={190}
      horizontalCenter={0}
      bottom={34}
    />
    <Label
      id={`nameLab${index}`}
      style="title"
      size={24}
      textColor={0xf8f2e2}
      stroke={3}
      strokeColor={0x2a1d1c}
      horizontalCenter={0}
      bottom={0}
    />
  </Group>
);

/**
 * noneLab lies outside championGroup, so that figures and tokens can be hidden together while the
 * label remains. The tokens start at 320, 20 below the showcase of 300, and have 180 left of the
 * page's height of 500.
 */
const champions = (
  <Skin>
    <Group id="championGroup" fill>
      <Showcase family="festival" view="arch-lanterns-champions" width={PAGES.width} height={300}>
        <Group left={0} right={0} bottom={12} height={260}>
          {champion(1, { left: 14, bottom: 0, height: 250 })}
          {champion(2, { right: 14, bottom: 0, height: 250 })}
        </Group>
      </Showcase>
      <Group id="tokenGroup" left={0} right={0} top={320} layout={rows({ gap: 10, align: 'center' })}>
        <Label style="title" size={22} textKey="cp_arena_tokens" />
        <List itemRenderer="CpTokenItem" id="tokenList" layout={columns({ gap: 16 })} />
      </Group>
    </Group>
    <Label
      id="noneLab"
      style="quiet"
      textKey="cp_arena_no_champions"
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The list grows with its rows inside a scroller of fixed height, which moves only up and down.
 */
const dans = (
  <Popup titleKey="CpArena20" width={468}>
    <Label style="text" textKey="CpArena19" />
    <Scroller width={436} height={492} horizontal="off">
      <List id="danList" itemRenderer="CpArenaDanItem" layout={rows()} />
    </Scroller>
  </Popup>
);

/**
 * The keys are the names by which skins are found: CpArenaStandingView appears as a Part in the
 * main view and CpArenaItem as the renderer of its list. Renaming a key means renaming it there as
 * well.
 */
export const skins: Record<string, SkinData> = {
  CpArenaStandingView: standing,
  CpArenaView: view,
  CpArenaItem: rivals,
  CpArenaRankPopUi: ranks,
  CpArenaRankChampionView: champions,
  CpArenaDanPopUi: dans,
};
