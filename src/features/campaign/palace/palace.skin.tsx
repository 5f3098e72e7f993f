/*
 * Describes how the palace's windows look, as trees of parts that `skins` files under the names of
 * their classes. An `id` here is the field that the class declares, such as `tokenLab`; through it
 * the class fills, hides or listens to the part. Renaming one therefore takes a change in both
 * places. Parts without an `id` stay as they are written here.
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
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color, familyColor, MapPanel, Popup } from '#widgets/look/index';

/**
 * The cards are placed by hand: the upper one ends at 118, the pair below runs from 130 to 270,
 * and the quiet line follows at 284. The tokens and the main button hang from the bottom instead,
 * so they move with the page's height. `gotoBtn` and `prepareBtn` lie exactly on top of each
 * other; `showTime` shows one of them.
 */
const page = (
  <Skin>
    <Group left={0} right={0} top={0} height={118}>
      <Card fill />
      <Label style="gold" textKey="pboss38" left={12} top={8} />
      <Part is="PreviewList" id="dropList" left={10} width={424} top={36} />
    </Group>
    <Group left={0} width={214} top={130} height={140}>
      <Card fill />
      <Label style="gold" textKey="pboss39" horizontalCenter={0} top={8} />
      <Part is="BaseItemView" id="rewardItem" width={78} height={78} horizontalCenter={0} top={42} />
    </Group>
    <Group right={0} width={214} top={130} height={140}>
      <Card fill />
      <Label style="gold" textKey="palace_heroes" horizontalCenter={0} top={8} />
      <Label id="namesLab" style="text" width={200} textAlign="center" horizontalCenter={0} top={42} />
    </Group>
    <Label style="quiet" textKey="pboss5" width={430} textAlign="center" horizontalCenter={0} top={284} />
    <Group id="linkGroup" left={0} right={0} top={312} height={44}>
      <Group layout={columns({ gap: 10, align: 'middle' })} horizontalCenter={0}>
        <Label id="descLab" style="text" textKey="pboss41" />
        <Button id="linkBtn" kind="small" labelKey="pboss42" />
      </Group>
    </Group>
    <Group right={6} top={0} layout={columns({ gap: 6 })}>
      <Button id="disFallBtn" kind="pill" labelKey="pboss37" />
      <Button id="disFallBtn2" kind="pill" labelKey="pboss40" />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={72}
      height={44}
      layout={columns({ gap: 8, align: 'middle', justify: 'center' })}
    >
      <Label style="text" textKey="pboss32" />
      <Label id="tokenLab" style="gold" />
      <Button id="addBtn" kind="round" label="+" />
      <Button id="outputBtn" kind="small" labelKey="skill033" />
    </Group>
    <Button id="gotoBtn" kind="main" labelKey="pboss1" left={52} right={52} bottom={0} />
    <Button id="prepareBtn" kind="main" left={52} right={52} bottom={0} />
  </Skin>
);

/** It stands over the fight, which shines through. */
const onMap = (
  <MapPanel palette="battle" width={158} gap={5}>
    <Label style="quiet" textKey="southrelic18" />
    <Label id="timeTxt" style="number" size={24} textColor={color.text} />
    <Label id="numTxt" style="quiet" />
    <Group layout={columns({ gap: 6, align: 'middle' })}>
      <Label style="text" size={16} textKey="pboss32" />
      <Label id="haveTxt" style="gold" />
    </Group>
    <Button id="buyBtn" kind="small" labelKey="shop6" />
    <Button id="rewardBtn" kind="small" labelKey="pboss33" />
    <Button id="teamBtn" kind="smallPrimary" labelKey="pboss17" />
    <Label id="addHurtTxt" style="quiet" width={146} textAlign="center" />
  </MapPanel>
);

/**
 * It has no `titleKey`, because `PalaceBossTeamFrame` writes the title itself: it depends on
 * whether the player has a team. So does `leaveBtn`, while `familyLab` shows on family maps alone.
 */
const team = (
  <Popup family="battle" width={470}>
    <Label id="bonusLab" style="text" textColor={color.good} />
    <Part is="TeamPanel" id="teamPanel" width={436} height={250} />
    <Label id="familyLab" style="quiet" textKey="pboss20" width={420} textAlign="center" />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Button id="leaveBtn" kind="plain" labelKey="palace_leave" />
      <Button id="inviteBtn" kind="primary" labelKey="pboss16" />
    </Group>
  </Popup>
);

/**
 * A function, since three windows share this look and one of them adds a line. Without `dice`
 * nothing stands between the goods and the button. Four goods fit in a row, so five take two rows.
 * The button's label is a default that `PalaceBossWinPopUi` replaces.
 */
const reward = (dice?: PartData) => (
  <Popup family="battle" titleKey="107">
    <Label id="noteLab" style="text" width={360} textAlign="center" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 14, align: 'center' })}
    />
    {dice}
    <Button id="confirmBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * Belongs to `PalaceBossWinPopUi`, the one class here that declares `diceLab`; it hides the line
 * if no roll is due when it opens.
 */
const dice = <Label id="diceLab" style="quiet" textKey="palace_dice" width={360} textAlign="center" />;

/**
 * The list finds its rows by the name `LuckyRewarcdItem`, which must match the key in `skins` with
 * its odd spelling. `descLab` and `timeLab` are hidden once the time for rolling is up, and the
 * same rows then tell who has won.
 */
const rolls = (
  <Popup family="battle">
    <Image source="icons/sign/rolling-dices.png" tint={familyColor.accent} width={54} height={54} />
    <Label id="descLab" style="quiet" width={384} textAlign="center" />
    <Label id="timeLab" style="gold" />
    <List id="itemList" itemRenderer="LuckyRewarcdItem" layout={rows({ gap: 10 })} />
  </Popup>
);

/**
 * The texts start at 84, clear of the item's 70. `rollBtn` and a filled `pointLab` don't appear
 * together: while the button can be tapped, `draw` leaves that text empty.
 */
const roll = (
  <Skin width={384} height={88}>
    <Card fill padding={[12, 8]}>
      <Part is="BaseItemView" id="item" width={70} height={70} verticalCenter={0} />
      <Label id="nameLab" style="heading" size={20} left={84} top={8} />
      <Label id="pointLab" style="text" left={84} top={38} />
      <Button id="rollBtn" kind="smallPrimary" labelKey="palace_roll" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * Keys must equal the class names letter by letter; `PalaceBossUIView` also passes its own to its
 * constructor. `reward` is called anew for each of its windows, so they share no tree.
 */
export const skins: Record<string, SkinData> = {
  PalaceBossFrame: page,
  PalaceBossUIView: onMap,
  PalaceBossTeamFrame: team,
  PalaceBossRewardFrame: reward(),
  PalaceBossWinPopUi: reward(dice),
  LuckyPrizePopUi: reward(),
  LuckyRewardFrame: rolls,
  LuckyRewarcdItem: roll,
};
