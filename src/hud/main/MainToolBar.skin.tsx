import { Button, columns, Group, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color, PanelGround } from '#widgets/look/index';

const DISC = 58;
const ICON = 52;

const mapSkill = (
  <Skin width={DISC} height={DISC}>
    <Rectangle
      fill
      radius={DISC / 2}
      color={0x2c3b48}
      colorTo={0x10171e}
      gradient="out"
      lineColor={color.panelLine}
      lineWidth={2}
      states={{ full: { lineColor: 0xffd24a, lineWidth: 3 } }}
    />
    <Part is="ImageIcon" id="iconView" width={ICON} height={ICON} horizontalCenter={0} verticalCenter={0} />
    <Part is="SkillGauge" id="_cool" width={ICON} height={ICON} x={(DISC - ICON) / 2} y={(DISC - ICON) / 2} />
  </Skin>
);

/** The big skill takes the last place of the dock. */
const dock = (
  <Skin width={496} height={92}>
    <PanelGround />
    <Group left={6} right={84} top={13} layout={columns()}>
      <Button id="roleBtn" kind="entry" percentWidth={100} />
      <Button id="immBtn" kind="entry" percentWidth={100} />
      <Button id="storeBtn" kind="entry" percentWidth={100} />
      <Button id="godScriptBtn" kind="entry" percentWidth={100} />
      <Button id="bagBtn" kind="entry" percentWidth={100} />
    </Group>
    <Part is="MapSkillBtn" id="mapSkillBtn" right={18} top={8} />
    <Button id="oneKeySmltingBtn" kind="smallPrimary" right={6} top={-228} />
    <Button id="cardTips" kind="gold" right={6} top={-234} />
  </Skin>
);

const firstCharge = (
  <Skin>
    <Button id="firstChargeBtn" kind="entry" />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  MainToolBar: dock,
  MapSkillBtn: mapSkill,
  FirstChargeBar: firstCharge,
};
