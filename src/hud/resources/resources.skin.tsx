/*
 * Describes how the bars of this folder look, as trees of parts that are plain data without
 * behaviour. The code of a bar reaches a part by its id, as in `nameLab` or `rechargeBtn`, so an
 * id can't change here alone. Small skins for buttons are constants that larger ones take through
 * `skinName`, and the map at the end gives each finished skin its key.
 */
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
import { color } from '#widgets/look/index';
import { Grid } from '../base/ButtonPopup.skin.tsx';
import { Lacquer } from '../base/looks.tsx';
import { plaqueButton } from '../base/TopToolsBaseBtn.skin.tsx';

/** Room for the sign of money and nine digits. A tap leads to where more can be bought. */
function Purse({
  top,
  icon,
  text,
  more,
}: Record<'icon' | 'text' | 'more', string> & { top: number }): PartData {
  // The text hangs from the right, so longer numbers grow towards the icon. That ends at 8 + 24 =
  // 32, which leaves 134 - 13 - 32 = 89 for digits. The button comes last to lie over both, and
  // reaches 4 beyond the plate above and below: 38 high instead of 30.
  return (
    <Group right={11} top={top} width={134} height={30}>
      <Lacquer radius={15} fillAlpha={0.86} />
      <Image source={`game_json.${icon}_png`} width={24} height={24} left={8} verticalCenter={0} />
      <Label id={text} style="button" size={21} right={13} verticalCenter={0} />
      <Button id={more} kind="bare" left={0} right={0} top={-4} bottom={-4} />
    </Group>
  );
}

/**
 * The word ends 42 from the right, at 82 - 42 = 40, and the number starts at 42. Widening the skin
 * moves the word but not the number.
 */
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

/**
 * The image has no source of its own: each toggle that wears this skin brings a pair of icons, one
 * for selected and one for not.
 */
const arrow = (
  <Skin width={14} height={14}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="seleletDisplay" width={14} height={14} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/** Where the texts begin, beside the head. */
const TEXTS = 88;

/**
 * `powerGroup` and `hjGroup` stand at the same place, so just one of them may be visible; the
 * second starts hidden, as does the button that changes between them. `rankLab` keeps 25 from the
 * right because the arrow takes 9 + 14 = 23 of that.
 */
const resources = (
  <Skin width={496} height={92}>
    <Group left={8} top={7} width={304} height={78}>
      <Group left={26} right={0} top={1} bottom={1}>
        <Lacquer />
        <Rectangle id="themeImg" fill radius={10} fillAlpha={0.16} lineWidth={1.5} visible={false} />
      </Group>
      <Part is="PlayerHead" id="headItem" width={68} height={68} left={6} top={5} />
      <Label id="nameLab" style="text" bold size={18} left={TEXTS} top={7} />
      <Button id="vipBtn" skinName={vip} right={6} top={3} />
      <Group id="powerGroup" left={TEXTS} top={26}>
        <Label id="fightImg" textKey="power_held" style="heading" size={21} />
        <Part is="NumberView" id="fightingView" x={60} y={0} scaleX={0.82} scaleY={0.82} />
      </Group>
      <Group id="hjGroup" left={TEXTS} top={26} visible={false}>
        <Label id="hjCapLab" style="heading" size={21} />
      </Group>
      <Button id="changeDisplayBtn" skinName={swap} right={6} top={22} visible={false} />
      <Label id="levelTxt" style="quiet" size={15} left={TEXTS} top={50} />
      <Label id="rankLab" style="quiet" size={15} right={25} top={50} />
      <ToggleButton
        id="swithBtn"
        skinName={arrow}
        selIcon="bar_json.arrow_up_png"
        unselIcon="bar_json.arrow_down_png"
        right={9}
        top={51}
        touchEnabled={false}
      />
      <ProgressBar id="expPro" kind="thin" left={TEXTS} right={10} height={6} bottom={6} />
    </Group>
    <Purse top={12} icon="icon_gold" text="pointTxt" more="rechargeBtn" />
    <Purse top={49} icon="icon_jade" text="fjadeTxt" more="rechargeBtn1" />
  </Skin>
);

/**
 * The plate reaches 12 beyond the right edge, as far as its corners are round. Within the 36 of
 * the skin it is therefore round at the left and straight at the right.
 */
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

/**
 * As large as a cell of the left column, which takes the PreWardBar in among its buttons.
 */
const preview = (
  <Skin width={62} height={62}>
    <Button id="prewardBtn" skinName={plaqueButton} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  ResourcesBar: resources,
  PosterBtn: poster,
  PreWardBar: preview,
  TestPopListUI: <Grid />,
};
