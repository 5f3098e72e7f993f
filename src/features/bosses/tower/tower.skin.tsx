/*
 * Lays out the tower's screens as skin data: the page, one floor of its list, the ranking, the
 * raid popup and the mount shown over a fight. The skins hold shapes, places and fixed text keys;
 * elements with an id are the ones that code can reach to fill or press. The page draws its floors
 * through the renderer name of its list, and the export at the end ties each skin to the name it
 * is found by.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, familyColor, Laurels, Popup } from '#widgets/look/index';

/**
 * The page works out the size of its list from this too, so floors and list stay in step.
 */
const STOREY = { width: 236, height: 64 } as const;

/**
 * Five floors of 64 and the 8 of the bar make the list 328 high; from -6 it ends at 322, just
 * above the rewards at 330. Labels and buttons without a text key, such as powerTitle or
 * challengeBtn, get their words from code. doneLab lies in the same strip at the bottom as vipBtn
 * and challengeBtn, so visibility has to keep them apart, not the layout.
 */
const page = (
  <Skin>
    <Group left={0} width={STOREY.width} top={-6} height={5 * STOREY.height + 8}>
      <List id="floorList" itemRenderer="DemonFloorItem" layout={rows({ gap: 0 })} />
      <Rectangle left={6} right={6} bottom={0} height={8} radius={4} color={0x4c3a3a} />
    </Group>
    <Group right={0} width={196} top={0} height={318}>
      <Card left={0} right={0} top={0} height={94} padding={[12, 8]}>
        <Label id="powerTitle" style="quiet" left={0} top={0} />
        <Label id="powerLab" style="number" size={28} textColor={color.text} left={0} top={18} />
        <Label id="ownLab" style="quiet" left={0} top={54} />
      </Card>
      <Card left={0} right={0} top={104} height={152} padding={[12, 8]}>
        <Label id="levelTxt" style="heading" size={20} left={0} top={0} />
        <Label id="milepostLabel" style="quiet" width={172} left={0} top={30} />
        <Button id="milepostBtn" kind="small" labelKey="107" left={0} right={0} bottom={0} />
      </Card>
      <Button id="rankBtn" kind="plain" labelKey="demon_ranks" left={0} width={94} top={270} />
      <Button id="raidBtn" kind="plain" labelKey="demon_raid" right={0} width={94} top={270} />
    </Group>
    <Group id="rewardGroup" left={0} right={0} top={330} height={84}>
      <Card fill />
      <Part is="PreviewList" id="previewList" left={8} width={250} top={10} />
    </Group>
    <Group id="weakGroup" right={10} top={356} layout={columns({ gap: 8 })}>
      <Button id="intensify" kind="pill" labelKey="demon_forge" />
      <Button id="camBtn" kind="pill" labelKey="demon_trials" />
    </Group>
    <Label
      id="privilegeLab"
      style="quiet"
      textColor={familyColor.accent}
      textKey="demon_card"
      left={0}
      bottom={70}
    />
    <Button id="vipBtn" kind="pill" left={0} width={110} bottom={12} />
    <Button id="challengeBtn" kind="main" left={122} right={0} bottom={0} />
    <Laurels id="doneLab" textKey="demon_done" horizontalCenter={0} bottom={12} />
  </Skin>
);

/**
 * Drawn for a floor 236 wide: from the tips at y 20 up to a flat ridge at y 2, then down to y 25.
 * The room begins at 22, so the eaves hide its upper edge, and the lamp begins just below them at
 * 26. Another STOREY width needs a new path, as nothing here scales it.
 */
const EAVES = 'M0 20 C18 18 30 12 42 2 H194 C206 12 218 18 236 20 L228 25 H8 Z';

/** Eaves over a room with a lamp; whoever is locked in there looks out. */
const storey = (
  <Skin {...STOREY}>
    <Rectangle
      left={26}
      right={26}
      top={22}
      bottom={0}
      color={0x3c2326}
      colorTo={0x271518}
      lineColor={0x5f3c37}
    />
    <Rectangle
      id="lampRect"
      left={62}
      right={62}
      top={26}
      bottom={2}
      radius={6}
      color={0xf2b35a}
      colorTo={0x9c4a2a}
      fillAlpha={0.85}
    />
    <Rectangle left={62} right={62} top={26} bottom={2} radius={6} lineColor={0x15090b} lineWidth={2} />
    <Path d={EAVES} color={0x35506b} lineColor={0x8fb3d6} lineWidth={1} />
    <Part is="SubjectView" id="subjectView" x={118} y={62} tall={46} broad={96} />
    <Image
      id="doneImg"
      source="goods_json.cell_worn_png"
      width={26}
      height={26}
      horizontalCenter={0}
      bottom={4}
    />
    <Rectangle id="nextRect" left={24} right={24} top={22} bottom={0} lineColor={0xffffff} lineWidth={2.5} />
    <Label id="floorLab" style="number" size={20} textColor={color.text} left={33} bottom={7} />
    <Image
      id="greatImg"
      source="icons/sign/open-treasure-chest.png"
      tint={0xf2cf7a}
      width={26}
      height={26}
      right={32}
      bottom={7}
    />
  </Skin>
);

/**
 * The board has a fixed size; 444 of 470 leaves 26 for both sides together.
 */
const ranking = (
  <Popup family="realm" titleKey="demon_title" width={470}>
    <Part is="RankBoard" id="board" width={444} height={520} />
  </Popup>
);

/**
 * The text and the goods are both held to 360, since the popup sets no width of its own. Its title
 * shares key 107 with milepostBtn on the page, so a changed text shows in both places.
 */
const raid = (
  <Popup family="realm" titleKey="107">
    <Label id="descLab" style="text" width={360} textAlign="center" />
    <Part is="PreviewList" id="previewList" maxWidth={360} />
    <Label id="stateLab" style="gold" />
    <Button id="receiveBtn" kind="primary" labelKey="arena13" />
  </Popup>
);

/** It stands over the fight. */
const mount = (
  <Skin width={96}>
    <Group palette="realm" layout={rows({ gap: 2, align: 'center' })} left={0} right={0}>
      <Label style="text" size={14} stroke={2} textKey="demon_mount" width={96} textAlign="center" />
      <Part is="GoodsItemView" id="goodsItem" width={62} height={62} />
      <Label id="floorLab" style="gold" stroke={2} />
    </Group>
  </Skin>
);

/**
 * DemonFloorItem is also the list's itemRenderer and the name given to registerPart; a new name
 * has to reach all three. Ids need to be unique only within a skin: floorLab and previewList each
 * occur in two.
 */
export const skins: Record<string, SkinData> = {
  DemonSupTowerFrame: page,
  DemonFloorItem: storey,
  DemonRankFrame: ranking,
  DemonRaidClearFrame: raid,
  DemonRankInfoView: mount,
};
