/*
 * Lays out the screens of the god suit and exports each under the name of its view class. The ids
 * are the link: the classes declare fields of the same names and fill or hide them, so a renamed
 * id needs a renamed field. The skins only reserve the places; what is visible is settled by the
 * views at run time.
 */
import { Button, columns, Group, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Laurels, NextArrow, Popup } from '#widgets/look/index';
import { suitBody, WAYS_TOP } from '../core/body.tsx';

const view = (
  <Skin>
    {suitBody}
    <Button id="resolveBtn" kind="small" labelKey="forge_resolve" left={0} top={WAYS_TOP} />
    <Button id="attrBtn" kind="small" labelKey="suits_attributes" right={0} top={WAYS_TOP} />
    <Label
      id="damageLab"
      style="quiet"
      left={2}
      top={8}
      maxWidth={112}
      maxLines={1}
      shrinks
      touchEnabled={false}
    />
  </Skin>
);

/**
 * raiseBtn and wearBtn fill the same box on purpose: GodSuitView shows one and hides the other.
 */
const pieces = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={76} />
    <Part is="CostLine" id="costLine" top={84} horizontalCenter={0} />
    <Part is="StoreIconItem" id="masterItem" left={4} bottom={-4} />
    <Part is="RaiseButton" id="raiseBtn" kind="main" left={92} right={0} bottom={0} />
    <Button id="wearBtn" kind="main" labelKey="godsuit1" left={92} right={0} bottom={0} />
  </Skin>
);

/**
 * allBtn starts at 88 and is 132 wide, so it ends at 220 and leaves a gap of 10 before raiseBtn at
 * 230.
 */
const casting = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={76} />
    <Part is="CostLine" id="costLine" top={84} horizontalCenter={0} />
    <Part is="StoreIconItem" id="masterItem" left={4} bottom={-4} />
    <Part is="RaiseAllButton" id="allBtn" labelKey="suits_all" left={88} width={132} bottom={9} />
    <Part is="RaiseButton" id="raiseBtn" kind="main" labelKey="god_casting" left={230} right={0} bottom={0} />
  </Skin>
);

/**
 * The ids are passed in because both halves of the popup look alike but need labels of their own.
 */
const side = (desc: string, lines: string) => (
  <Group layout={rows({ gap: 4 })}>
    <Label id={desc} style="gold" />
    <Label id={lines} style="text" />
  </Group>
);

/**
 * The arrow sits inside nextGroup, and the cost line and buttons inside upgradeGroup, so hiding
 * these two groups clears everything about a further step and leaves room for maxGradeLab.
 */
const popup = (
  <Popup>
    <Part is="GrowthCell" id="cell" />
    <Group layout={columns({ gap: 20, align: 'middle' })}>
      <Group id="currGroup">{side('currDescLab', 'currAttrLab')}</Group>
      <Group id="nextGroup" layout={columns({ gap: 20, align: 'middle' })}>
        <NextArrow size={20} />
        {side('nextDescLab', 'nextAttrLab')}
      </Group>
    </Group>
    <Laurels id="maxGradeLab" textKey="ssuit22" height={50} verticalAlign="middle" />
    <Group id="upgradeGroup" layout={rows({ gap: 12, align: 'center' })}>
      <Part is="CostLine" id="costLine" />
      <Group layout={columns({ gap: 14, align: 'middle' })}>
        <Button id="lookBtn" labelKey="store149" />
        <Part is="RaiseButton" id="upgradeBtn" kind="primary" />
        <Button id="wearBtn" kind="primary" labelKey="godsuit1" />
      </Group>
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = {
  GodSuitNewView: view,
  GodSuitView: pieces,
  GodCastView: casting,
  GodSuitUpgradePopUi: popup,
};
