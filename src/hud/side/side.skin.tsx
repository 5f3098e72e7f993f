/*
 * Lays out the left column, the right column with its tips, and the hijacking button, as skins
 * keyed by class name. The ids are the names under which the bars expose these parts, such as
 * swithBtn and copyTipLable, so their spelling has to match on both sides.
 */
import {
  Button,
  Group,
  Label,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color, edgeHandle } from '#widgets/look/index';
import { plaqueButton } from '../base/TopToolsBaseBtn.skin.tsx';

/**
 * The unit of both columns: the left skin is 62 + 28 = 90 wide, and moreGroup stands 6 + 62 = 68
 * from the right, one button further in than btnGroup.
 */
const WIDTH = 62;

interface TipOptions {
  id: string;
  label: string;
  /**
   * Left out where the words are set during play, as for copyTipLable.
   */
  textKey?: PartProps<'Label'>['textKey'];
}

/** A word about something that has just begun, at the edge of the screen. A tap leads there. */
function Tip({ id, label, textKey }: TipOptions): PartData {
  // With touchChildren off, a tap on the label or its background counts as a tap on the group.
  return (
    <Group id={id} touchChildren={false}>
      <Rectangle fill radius={8} color={0x1c2a33} fillAlpha={0.9} lineColor={color.panelLine} />
      <Label
        id={label}
        textKey={textKey}
        style="text"
        size={17}
        wordWrap={false}
        left={12}
        right={12}
        top={9}
        bottom={9}
      />
    </Group>
  );
}

const left = (
  <Skin width={WIDTH + 28}>
    <Group id="mainGroup" />
    <ToggleButton
      id="swithBtn"
      skinName={edgeHandle}
      selIcon="bar_json.arrow_left_png"
      unselIcon="bar_json.arrow_right_png"
    />
  </Skin>
);

const right = (
  <Skin width={WIDTH}>
    <Group id="btnGroup" right={6} bottom={0} layout={rows({ align: 'center' })} />
    <Group id="moreGroup" right={6 + WIDTH} bottom={WIDTH} layout={rows({ align: 'center' })} />
    {/* Above the realm's task and what was slain for it. */}
    <Group right={WIDTH + 8} bottom={68} layout={rows({ gap: 4, align: 'right' })}>
      <Tip id="copyTipGroup" label="copyTipLable" />
      <Tip id="shuraBossTipGroup" label="shuraBossLab" textKey="right_rebirth_boss" />
      <Tip id="turnupBossTipGroup" label="turnupBossLab" textKey="right_realm_boss" />
    </Group>
  </Skin>
);

const hijacking = (
  <Skin>
    <Button id="clickBtn" skinName={plaqueButton} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  LeftToolBar: left,
  RightToolsBar: right,
  HijackingBar: hijacking,
};
