import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color, PanelGround } from '#widgets/look/index';
import { Grid } from '../base/ButtonPopup.skin.tsx';

/** Room for the sign of money, nine digits and, where more can be bought, the sign that says so. */
function Purse({
  top,
  icon,
  text,
  more,
}: Record<'icon' | 'text' | 'more', string> & { top: number }): PartData {
  return (
    <Group right={10} top={top} width={112} height={28}>
      <Rectangle fill radius={9} color={color.card} fillAlpha={0.72} lineColor={color.cardLine} />
      <Image source={`game_json.${icon}_png`} width={20} height={20} left={8} verticalCenter={0} />
      <Label id={text} style="text" size={17} right={10} verticalCenter={0} />
      <Button id={more} kind="bare" left={0} right={0} top={-4} bottom={-4} />
    </Group>
  );
}

const vip = (
  <Skin width={82} height={28}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Label text="VIP" style="gold" size={17} right={42} verticalCenter={0} />
    <Group id="mcDisplay" left={42} top={5}>
      <Part is="NumberView" id="vipLevelView" scaleX={0.65} scaleY={0.65} />
    </Group>
  </Skin>
);

const swap = (
  <Skin width={40} height={32}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image source="bar_json.cycle_png" width={20} height={20} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

const arrow = (
  <Skin width={14} height={14}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="seleletDisplay" width={14} height={14} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

const resources = (
  <Skin width={496} height={92}>
    <Group left={8} top={6} width={306} height={84}>
      <PanelGround />
      <Rectangle
        id="themeImg"
        left={2}
        right={2}
        top={2}
        bottom={2}
        radius={9}
        fillAlpha={0.16}
        lineWidth={1.5}
        visible={false}
      />
      <Part is="PlayerHead" id="headItem" width={62} height={62} left={10} top={11} />
      <Label id="nameLab" style="text" size={18} left={82} top={9} />
      <Button id="vipBtn" skinName={vip} right={6} top={6} />
      <Group id="powerGroup" left={82} top={29}>
        <Label id="fightImg" textKey="power_held" style="heading" size={20} />
        <Part is="NumberView" id="fightingView" x={60} y={1} scaleX={0.8} scaleY={0.8} />
      </Group>
      <Group id="hjGroup" left={82} top={29} visible={false}>
        <Label id="hjCapLab" style="heading" size={20} />
      </Group>
      <Button id="changeDisplayBtn" skinName={swap} right={8} top={26} visible={false} />
      <Label id="levelTxt" style="quiet" size={14} left={82} top={54} />
      <Label id="rankLab" style="quiet" size={14} right={26} top={54} />
      <ToggleButton
        id="swithBtn"
        skinName={arrow}
        selIcon="bar_json.arrow_up_png"
        unselIcon="bar_json.arrow_down_png"
        right={9}
        top={54}
        touchEnabled={false}
      />
      <ProgressBar id="expPro" kind="thin" left={82} right={10} height={9} bottom={8} />
    </Group>
    <Purse top={10} icon="icon_gold" text="pointTxt" more="rechargeBtn" />
    <Purse top={46} icon="icon_jade" text="fjadeTxt" more="rechargeBtn1" />
  </Skin>
);

const poster = (
  <Skin width={36} height={48}>
    <Rectangle
      left={0}
      right={-12}
      top={0}
      bottom={0}
      radius={12}
      color={color.panel[0]}
      colorTo={color.panel[1]}
      lineColor={color.panelLine}
      lineWidth={1.5}
    />
    <ToggleButton
      id="swithBtn"
      skinName={arrow}
      selIcon="bar_json.arrow_right_png"
      unselIcon="bar_json.arrow_left_png"
      left={0}
      right={0}
      top={0}
      bottom={0}
    />
  </Skin>
);

const preview = (
  <Skin width={58} height={62}>
    <Button id="prewardBtn" kind="entry" />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  ResourcesBar: resources,
  PosterBtn: poster,
  PreWardBar: preview,
  TestPopListUI: <Grid />,
};
