/*
 * Draws the dock and two smaller parts as plain skin data, exported under the names of their
 * parts. The dock places a MapSkillBtn by its part name, and that part's skin in turn nests a
 * SkillGauge and an ImageIcon. The ids have to match the fields that the classes declare, since
 * MainToolBar and MapSkillBtn reach their children through them. What changes at run time, such as
 * visibility, icon and gauge, is left to those classes.
 */
import { Button, columns, Group, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color, plates } from '#widgets/look/index';
import { dockButton, Lacquer } from '../base/looks.tsx';
import { plaqueButton } from '../base/TopToolsBaseBtn.skin.tsx';

const DISC = 80;
/** The ring around the picture is the skill's gauge. */
const RING = 7;
/**
 * The inner disc, with the ring taken off on both sides: 80 - 2 * 7 = 66, so the picture in it is
 * 60 wide.
 */
const ICON = DISC - 2 * RING;

/**
 * The order of the children matters: the gauge shades the gold disc, and the jade disc drawn after
 * it hides the middle, leaving just the ring to be seen. MapSkillBtn.show sets the state 'full',
 * which brightens the gold once the gauge no longer draws a shade.
 */
const mapSkill = (
  <Skin width={DISC} height={DISC}>
    <Rectangle
      fill
      radius={DISC}
      color={plates.gold.line}
      colorTo={plates.gold.from}
      lineColor={0x0a0f14}
      lineWidth={1.5}
      states={{ full: { color: 0xfff3c4, colorTo: 0xffd24a } }}
    />
    <Part is="SkillGauge" id="_cool" x={1.5} y={1.5} width={DISC - 3} height={DISC - 3} />
    <Rectangle
      x={RING}
      y={RING}
      width={ICON}
      height={ICON}
      radius={DISC}
      color={plates.jade.from}
      colorTo={0x0e3f37}
      lineColor={0x0a0f14}
      lineWidth={1.5}
    />
    <Part
      is="ImageIcon"
      id="iconView"
      urgent
      width={ICON - 6}
      height={ICON - 6}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/** The big skill takes the last place of the dock. */
const dock = (
  <Skin width={496} height={92}>
    <Lacquer radius={0} fillAlpha={1} lineColor={undefined} />
    <Rectangle left={0} right={0} top={0} height={1.5} color={color.panelLine} />
    <Group left={4} right={96} top={8} layout={columns()}>
      <Button id="roleBtn" skinName={dockButton} percentWidth={100} />
      <Button id="immBtn" skinName={dockButton} percentWidth={100} />
      <Button id="storeBtn" skinName={dockButton} percentWidth={100} />
      <Button id="godScriptBtn" skinName={dockButton} percentWidth={100} />
      <Button id="bagBtn" skinName={dockButton} percentWidth={100} />
    </Group>
    <Part is="MapSkillBtn" id="mapSkillBtn" right={9} top={5} />
    {/* Between the way of the chapter and the pace: above it found goods propose themselves. */}
    <Button
      id="oneKeySmltingBtn"
      visible={false}
      labelKey="bar_smelt_all"
      kind="smallPrimary"
      width={86}
      right={78}
      top={-163}
    />
    <Button id="cardTips" visible={false} labelKey="bar_charge_card" kind="gold" right={72} top={-216} />
  </Skin>
);

const firstCharge = (
  <Skin>
    <Button id="firstChargeBtn" skinName={plaqueButton} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  MainToolBar: dock,
  MapSkillBtn: mapSkill,
  FirstChargeBar: firstCharge,
};
