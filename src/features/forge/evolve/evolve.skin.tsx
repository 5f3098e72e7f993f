/*
 * Lays out the evolution view, the golden view and the picker of pieces as plain skin data,
 * without behaviour. The classes reach the parts by id, so an id here has to equal the field that
 * the class declares. skins ties each layout to the class of that name. Several parts share one
 * spot, and the views decide which of them shows.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Empty, Laurels, NextArrow, Popup, Strip } from '#widgets/look/index';

/**
 * The prefix makes the ids: 'curr' gives currItem, currName and currAttrs, 'next' the same three
 * for the other side, as StoreEvoView declares them.
 */
const Side = ({ id }: { id: 'curr' | 'next' }): PartData => (
  <Group layout={columns({ gap: 10, align: 'middle' })}>
    <Part is="StoreItemView" id={`${id}Item`} />
    <Group width={112} layout={rows({ gap: 2 })}>
      <Label id={`${id}Name`} style="gold" />
      <Label id={`${id}Attrs`} style="text" size={16} width={112} />
    </Group>
  </Group>
);

/**
 * nextGroup holds the arrow as well as the next side, so one call hides both. The laurels lie at
 * the bottom with the cost line and the button; StoreEvoView gives them text when there is no next
 * grade and the button is hidden.
 */
const evolution = (
  <Skin>
    <Group
      left={0}
      right={0}
      top={-4}
      height={78}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Side id="curr" />
      <Group id="nextGroup" layout={columns({ gap: 12, align: 'middle' })}>
        <NextArrow size={24} />
        <Side id="next" />
      </Group>
    </Group>
    <Card left={0} right={0} top={82} height={54} padding={[12, 4]}>
      <Group verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="phaseLab" style="gold" />
        <Label id="phaseDesc" style="quiet" />
      </Group>
      <Button id="masterBtn" kind="small" labelKey="growth_master_title" right={0} verticalCenter={0} />
    </Card>
    <Laurels id="maxLab" horizontalCenter={0} bottom={22} />
    <Part is="CostLine" id="costLine" left={8} bottom={20} />
    <Part is="RaiseButton" id="upBtn" kind="main" labelKey="forge_evolve" left={122} right={0} bottom={0} />
  </Skin>
);

/**
 * StoreUpView treats the parents of turnList and starList as scrollers, so a Strip has to keep its
 * list inside one. The two buttons at the end have the same bounds and take turns.
 */
const golden = (
  <Skin>
    <Strip id="turnList" right={0} top={-14} />
    <Strip id="starList" right={0} top={26} />
    <Group
      left={0}
      right={0}
      top={68}
      height={72}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <List id="offerList" itemRenderer="RingCell" layout={columns({ gap: 6 })} />
      <NextArrow size={26} />
      <Part is="GrowthCell" id="productCell" />
    </Group>
    <Label
      id="descLab"
      style="quiet"
      width={440}
      textAlign="center"
      top={138}
      horizontalCenter={0}
      maxLines={2}
    />
    <Part is="CostLine" id="extraLine" left={4} bottom={20} />
    <Button id="oneKeyBtn" kind="main" labelKey="store139" left={90} right={90} bottom={0} />
    <Button id="confirmBtn" kind="main" labelKey="store135" left={90} right={90} bottom={0} />
  </Skin>
);

const picker = (
  <Popup width={452} titleKey="store140">
    <Label id="descLab" style="text" width={416} textAlign="center" />
    <Group width={416} height={250}>
      <Scroller fill horizontal="off">
        <List id="pieceList" itemRenderer="PickCell" layout={tiles({ columns: 2, gap: 8, virtual: true })} />
      </Scroller>
      <Empty />
    </Group>
    <Button id="confirmBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * The keys are plain strings, so a misspelt class name passes the type check.
 */
export const skins: Record<string, SkinData> = {
  StoreEvoView: evolution,
  StoreUpView: golden,
  StoreUpPopUi: picker,
};
