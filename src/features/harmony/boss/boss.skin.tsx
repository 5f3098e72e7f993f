/*
 * Describes how the boss page, its frames, the rankings, the map panels and the roll row look, and
 * gives them out by skin name in `skins`. The ids are the link to the code: they carry the names
 * of the fields the views declare, such as `atkBtn` or `rankNLab`, so a renamed id needs its field
 * renamed too. Positions are fixed numbers, and the boss page counts its upper half from the
 * height of the scene.
 */
import { Button, columns, Group, Label, Part, ProgressBar, Skin, type SkinData } from '#engine/skin/parts';
import {
  Card,
  CardGround,
  color,
  DarkPlate,
  Frame,
  familyColor,
  MainAction,
  MapPanel,
  Showcase,
} from '#widgets/look/index';

/**
 * WIDTH is shared by the page and the rankings. SHOW is the height of the scene, and what lies
 * beneath adds to it: the card begins at 356 and ends at 466, the row of buttons begins at 480.
 * Another height moves them along, but not the parts placed from the bottom.
 */
const WIDTH = 444;
const SHOW = 346;

/**
 * An empty group fills the frame; the page has a skin of its own.
 */
const frame = (
  <Frame family="realm" titleKey="harmony_title" height={750}>
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * `lastRound` lies beside `bossGroup`, not within it, because the view shows one in place of the
 * other. The two main buttons have no position here and take the same place; showTime keeps one of
 * them hidden. The row with the attacks left reaches 108 from the bottom, so the time at 112
 * stands just above it.
 */
const page = (
  <Skin width={WIDTH}>
    <Showcase family="realm" view="aurora-stupa-crystal-harmony" width={WIDTH} height={SHOW}>
      <Group id="bossGroup" fill touchEnabled={false}>
        <Group left={14} top={14} width={170} height={86} touchEnabled={false}>
          <CardGround radius={10} fillAlpha={0.72} lineColor={familyColor.accentShade} />
          <Label style="quiet" size={15} textKey="harmony_leader" left={12} top={8} />
          <Label id="rankNLab" style="gold" size={17} left={12} top={30} width={152} lineSpacing={4} />
        </Group>
        <Label id="nameLab" style="scene" left={16} bottom={42} touchEnabled={false} />
        <Group left={14} width={240} height={24} bottom={12} touchEnabled={false}>
          <ProgressBar id="progressBar" kind="life" left={0} right={52} verticalCenter={0} />
          <Label id="rateLab" style="count" size={16} right={0} verticalCenter={0} />
        </Group>
      </Group>
      <Part is="LastRound" id="lastRound" bottom={0} />
      <Button id="helpBtn" kind="round" label="?" right={10} top={10} />
    </Showcase>
    <Card left={0} right={0} top={SHOW + 10} height={110} />
    <Label id="rewardLab" style="gold" left={14} top={SHOW + 18} />
    <Part is="PreviewList" id="itemGroup" left={12} width={424} top={SHOW + 44} />
    <Group
      left={0}
      right={0}
      top={SHOW + 134}
      height={44}
      layout={columns({ gap: 10, justify: 'center', align: 'middle' })}
    >
      <Button id="stageBtn" kind="small" labelKey="harmony_stages" minWidth={170} />
      <Button id="rankBtn" kind="small" labelKey="harmony_ranks" minWidth={130} />
    </Group>
    <Group left={0} right={0} bottom={70} height={38}>
      <Label id="countLab" style="text" left={6} verticalCenter={0} />
      <Button id="addBtn" kind="round" right={4} verticalCenter={0} />
    </Group>
    <Label id="timeLab" style="heading" size={21} horizontalCenter={0} bottom={112} />
    <MainAction id="atkBtn" />
    <MainAction id="formBtn" labelKey="harmony_prepare" />
  </Skin>
);

const ranking = (
  <Skin width={WIDTH}>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

/**
 * The button stands outside `detailsgrp`, so it can still be tapped when the card is closed. The
 * VIP sign is inside and disappears with the card, whatever its own visibility. Button and card
 * fit the height: 44 + 160 is 204 of 206. Long names and numbers are kept to one line and 128
 * wide.
 */
const leader = (
  <Skin width={150} height={206}>
    <Group fill palette="realm">
      <Button id="mvpBtn" kind="pill" width={134} left={4} top={0} />
      <Group id="detailsgrp" left={4} width={146} top={44} height={160}>
        <DarkPlate radius={10} fillAlpha={0.85} />
        <Part is="HeadCell" id="headIcon" width={56} height={56} left={10} top={10} />
        <Group id="vipBack" width={58} height={20} left={78} top={28}>
          <DarkPlate radius={10} />
          <Label text="VIP" style="count" size={13} textColor={color.title} left={6} verticalCenter={0} />
        </Group>
        <Part is="NumberView" id="vipView" x={112} y={30} scaleX={0.55} scaleY={0.55} />
        <Label id="namelab" style="text" bold left={10} top={76} maxLines={1} shrinks maxWidth={128} />
        <Label
          id="conflictLab"
          style="quiet"
          size={15}
          left={10}
          top={102}
          maxLines={1}
          shrinks
          maxWidth={128}
        />
        <Label id="harmLab" style="gold" size={15} left={10} top={126} maxLines={1} shrinks maxWidth={128} />
      </Group>
    </Group>
  </Skin>
);

/**
 * No part names a position, so the order written here matters: title, item, its name, then the
 * leader.
 */
const first = (
  <MapPanel palette="realm" width={140}>
    <Label id="titleLab" style="gold" size={15} width={126} textAlign="center" />
    <Part is="GoodsItemView" id="itemView" width={56} height={56} />
    <Label id="itemNameLabel" style="quiet" size={14} width={126} textAlign="center" />
    <Label id="playerNameLabel" style="text" size={16} width={126} textAlign="center" maxLines={1} />
  </MapPanel>
);

/**
 * The head ends at 62 and the name begins at 76; the rolled number keeps to the right edge and
 * stays empty until the rolls are shown.
 */
const roll = (
  <Skin width={360} height={70}>
    <Card fill />
    <Part is="HeadCell" id="headImg" width={52} height={52} left={10} verticalCenter={0} />
    <Label id="nameLab" style="text" left={76} verticalCenter={0} />
    <Label id="rollValueLab" style="gold" right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The keys have to equal the names under which the views ask for their skin. The stage popup, its
 * rows and the time view name skins of other features and therefore have no entry here.
 */
export const skins: Record<string, SkinData> = {
  HarmonyBossFrame: frame,
  HarmonyBossView: page,
  HarmonyBossRankFrame: (
    <Frame
      family="realm"
      scene={{ view: 'dusk-stupa-harmony', height: 230 }}
      titleKey="harmony_ranks"
      height={770}
      tabs
    />
  ),
  HarmonyBossRankView: ranking,
  HarmonyMvpHeadView: leader,
  MulTiBoss1STRewardView: first,
  HarmonyRollItem: roll,
};
