import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color, plates, RoundPlate } from '#widgets/look/index';

const WIDTH = 272;
const HEIGHT = 58;
/** As many stages as a chapter can have. */
const STAGES = 10;

const ground = <Rectangle fill radius={8} color={0x1c2a33} fillAlpha={0.82} lineColor={color.cardLine} />;

/** Buttons like those of the bars around, with a state or an effect of their own. */
function Disc({ children }: { children: PartChildren }): SkinData {
  return (
    <Skin width={58} height={62}>
      <Rectangle fill color={0} fillAlpha={0} />
      <RoundPlate
        size={44}
        states={{
          upAndSelected: { color: plates.jade.from, colorTo: plates.jade.to, lineColor: plates.jade.line },
          downAndSelected: { color: plates.jade.to, lineColor: plates.jade.line },
        }}
      />
      {children}
      <Label id="labelDisplay" style="count" horizontalCenter={0} top={45} />
      <Image id="iconDisplay" horizontalCenter={18} top={-3} />
    </Skin>
  );
}

const run = (
  <Disc>
    <Image source="bar_json.run_png" width={28} height={28} top={8} horizontalCenter={0} />
  </Disc>
);

const road = (
  <Disc>
    <Group id="effGroup" left={7} width={44} height={44}>
      <Image source="bar_json.mountains_png" width={28} height={28} top={8} horizontalCenter={0} />
    </Group>
  </Disc>
);

/** The panel of the realm's task stands between the line and its buttons. */
const line = (
  <Skin width={WIDTH} height={HEIGHT}>
    <Group id="backGroup" fill touchChildren={false}>
      {ground}
      <Group left={11} top={7} layout={columns({ gap: 6, align: 'middle' })}>
        <Label id="levelTxt" style="text" />
        <Label id="nameTxt" style="gold" />
      </Group>
      <Label id="wayTxt" style="button" size={18} textColor={color.good} right={12} top={6} />
      <Label id="taskTxt" style="quiet" x={11} y={28} />
      <Group id="restGroup" left={11} bottom={5} layout={columns({ gap: 4 })}>
        {Array.from({ length: STAGES }, () => (
          <Rectangle width={16} height={4} radius={2} color={0x0d141a} lineColor={0x4a5763} />
        ))}
      </Group>
      <Group id="proGroup" left={11} bottom={5} layout={columns({ gap: 4 })}>
        {Array.from({ length: STAGES }, () => (
          <Rectangle width={16} height={4} radius={2} color={color.good} />
        ))}
      </Group>
    </Group>
    <Group x={-7} y={-128} layout={columns({ gap: 2 })}>
      <Button id="potBtn" labelKey="task_bar_road" skinName={road} />
      <ToggleButton id="autoTaskBtn" labelKey="task_bar_auto" skinName={run} />
    </Group>
    <Part is="ExorcismTip" id="exorcismGroup" x={WIDTH + 10} y={HEIGHT - 46} />
  </Skin>
);

const exorcism = (
  <Skin width={180} height={46}>
    {ground}
    <Label id="exorcismBossLab" style="quiet" left={11} top={6} />
    <Label id="exorcismExpLab" style="gold" left={11} top={23} />
  </Skin>
);

const realm = (
  <Skin width={WIDTH} height={HEIGHT}>
    <Group id="infoGroup" fill touchChildren={false}>
      {ground}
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

export const skins: Record<string, SkinData> = {
  TaskBar: line,
  TurnUpToolsBar: realm,
  ExorcismTip: exorcism,
};
