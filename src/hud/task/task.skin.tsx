/*
 * Describes the looks of the chapter's line, the realm's panel and the exorcism tip. The ids are
 * the contract with the view classes, which use the parts under these names. The line holds two
 * rows of lights at the same place, one for all stages and one over it for those that are done.
 * Groups with `touchChildren` off take a tap as a whole, while the buttons beside them stay
 * separate targets.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color, plates, RoundPlate } from '#widgets/look/index';
import { Lacquer } from '../base/looks.tsx';

/**
 * Measures of the chapter's line; the run button reaches 20 beyond the width, and the exorcism tip
 * stands above it.
 */
const WIDTH = 300;
const HEIGHT = 60;
/** Texts stand between the way to the road and the automatic run. */
const TEXTS = 62;
/**
 * `TurnUpToolsBar` repeats the height as `REALM_HEIGHT` to place its buttons, so change both
 * together.
 */
const REALM = { width: 272, height: 58 };
/** As many stages as a chapter can have. */
const STAGES = 10;

/**
 * Look of the toggle for the automatic run; jade marks the two selected states. At `right` -20 it
 * covers x 272 to 320 of the line. The ten lights begin at 62 and take 10 * 15 + 9 * 4 = 186, so
 * they end at 248, clear of it.
 */
const run = (
  <Skin width={48} height={48}>
    <RoundPlate
      states={{
        upAndSelected: { color: plates.jade.from, colorTo: plates.jade.to, lineColor: plates.jade.line },
        downAndSelected: { color: plates.jade.to, lineColor: plates.jade.line },
      }}
    />
    <Image source="bar_json.run_png" width={26} height={26} verticalCenter={-6} horizontalCenter={0} />
    <Label textKey="task_run" style="text" bold size={13} horizontalCenter={0} bottom={4} />
    <Image id="iconDisplay" width={16} height={16} right={-2} top={-2} />
  </Skin>
);

/**
 * Look of the button at the left. From x 7 it is 48 wide and ends at 55, which leaves 7 before the
 * texts at 62. The picture sits in `effGroup`, so picture and effect can be handled apart from the
 * plate.
 */
const road = (
  <Skin width={48} height={48}>
    <RoundPlate states={{ down: { color: 0x141c24 } }} />
    <Group id="effGroup" fill>
      <Image
        source="bar_json.mountain_road_png"
        width={31}
        height={31}
        verticalCenter={0}
        horizontalCenter={0}
      />
    </Group>
    <Image id="iconDisplay" width={16} height={16} right={-2} top={-2} />
  </Skin>
);

/** What to do next: chapter and stage, the task, and a light for each stage of the chapter. */
const line = (
  <Skin width={WIDTH} height={HEIGHT}>
    <Group id="backGroup" fill touchChildren={false}>
      <Lacquer radius={12} fillAlpha={0.9} />
      <Group left={TEXTS} top={6} layout={columns({ gap: 6, align: 'middle' })}>
        <Label id="levelTxt" style="button" size={20} />
        <Label id="nameTxt" style="button" size={20} textColor={color.title} />
      </Group>
      <Group left={TEXTS} top={28} layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="taskTxt" style="text" bold size={16} />
        <Group id="wayGroup" height={20}>
          <Rectangle
            fill
            radius={10}
            color={plates.jade.from}
            colorTo={plates.jade.to}
            lineColor={plates.jade.line}
          />
          <Group layout={columns({ padding: { left: 10, right: 10 } })} verticalCenter={0}>
            <Label id="wayTxt" style="text" bold size={16} />
          </Group>
        </Group>
      </Group>
      <Group id="restGroup" left={TEXTS} bottom={6} layout={columns({ gap: 4 })}>
        {Array.from({ length: STAGES }, () => (
          <Rectangle width={15} height={3.5} radius={2} color={0x0a0f14} lineColor={0x3b4854} />
        ))}
      </Group>
      <Group id="proGroup" left={TEXTS} bottom={6} layout={columns({ gap: 4 })}>
        {Array.from({ length: STAGES }, () => (
          <Rectangle width={15} height={3.5} radius={2} color={color.good} />
        ))}
      </Group>
    </Group>
    <Button id="potBtn" skinName={road} left={7} verticalCenter={0} />
    <ToggleButton id="autoTaskBtn" skinName={run} right={-20} verticalCenter={0} />
    <Part is="ExorcismTip" id="exorcismGroup" x={275} y={-66} />
  </Skin>
);

/**
 * A radius of 13 is half the height, which rounds both ends fully. The texts are centred as one
 * row, so the pair stays in the middle however long the numbers grow.
 */
const exorcism = (
  <Skin width={140} height={26}>
    <Rectangle fill radius={13} color={color.panel[1]} fillAlpha={0.85} />
    <Group layout={columns({ gap: 6, align: 'middle' })} horizontalCenter={0} verticalCenter={0}>
      <Label id="exorcismBossLab" style="text" size={15} />
      <Label id="exorcismExpLab" style="gold" size={15} />
    </Group>
  </Skin>
);

/**
 * The plate has to stay the first child of `infoGroup`, because the bar inserts its effect at
 * index 1. `rewardTxt` and `awardTxt` share a line, since the bar fills one and empties the other.
 * `btnGroup` lies outside `infoGroup`, so its buttons can be tapped; its position and layout here
 * are replaced by `placeButtons`.
 */
const realm = (
  <Skin width={REALM.width} height={REALM.height}>
    <Group id="infoGroup" fill touchChildren={false}>
      <Lacquer fillAlpha={0.86} />
      <Rectangle left={0} top={8} bottom={8} width={3} radius={1.5} color={color.title} />
      <Label id="titleTxt" style="text" size={17} x={11} y={8} />
      <Image id="rewardIcon" x={11} y={31} width={18} height={18} />
      <Label id="rewardTxt" style="quiet" x={33} y={31} />
      <Label id="awardTxt" style="quiet" x={19} y={31} />
      <Label id="descTxt" style="button" size={18} right={12} bottom={7} />
    </Group>
    <Group id="btnGroup" x={-7} layout={columns()}>
      <Button id="offlineBtn" kind="entry" />
      <Button id="godSpiritInviteBtn" kind="entry" />
      <Button id="emailBtn" kind="entry" />
      <Button id="GMemailBtn" kind="entry" />
      <Button id="harmonyBtn" kind="entry" />
      <Button id="paradeBtn" kind="entry" />
    </Group>
  </Skin>
);

/**
 * The first two keys repeat the names under which the feature registers its bars; `ExorcismTip` is
 * the name that the `Part` in the line refers to.
 */
export const skins: Record<string, SkinData> = {
  TaskBar: line,
  TurnUpToolsBar: realm,
  ExorcismTip: exorcism,
};
