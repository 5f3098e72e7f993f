import { Button, columns, Group, Part, Skin, type SkinData } from '#engine/skin/parts';
import { PanelGround, RoundPlate } from '#widgets/look/index';

const DISC = 58;
const ICON = 52;

const mapSkill = (
  <Skin width={DISC} height={DISC}>
    <RoundPlate size={DISC} lineWidth={2} states={{ full: { lineColor: 0xffd24a, lineWidth: 3 } }} />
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
    <Button
      id="oneKeySmltingBtn"
      visible={false}
      labelKey="bar_smelt_all"
      kind="smallPrimary"
      right={6}
      top={-228}
    />
    <Button id="cardTips" visible={false} labelKey="bar_charge_card" kind="gold" right={6} top={-234} />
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
