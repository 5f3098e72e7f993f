/*
 * Lays out the casting tab of the store and the popup in which one soul is taken. The ids are the
 * names by which code and tests reach the parts, so they have to change together.
 */
import { columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

const cells = { gap: 4, align: 'top' } as const;

/**
 * NowNext ends at 20 + 58 = 78, which leaves 6 above the lists. Only the stones require a
 * selection; a tap on a soul leads to the popup instead.
 */
const casting = (
  <Skin>
    <Group left={4} right={4} top={-6} height={22} layout={columns({ gap: 10, align: 'middle' })}>
      <Label id="gradeLab" style="gold" />
      <Part is="LevelBar" id="levelBar" percentWidth={100} />
      <Label id="capLab" textKey="public014" style="quiet" />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={20} height={58} />
    <List id="stoneList" itemRenderer="RingCell" left={0} top={84} requireSelection layout={columns(cells)} />
    <List id="soulList" itemRenderer="RingCell" right={0} top={84} layout={columns(cells)} />
    <Part is="CostLine" id="luckLine" left={4} bottom={56} />
    <Part is="RaiseButton" id="rebuildBtn" labelKey="store027" left={0} width={170} bottom={9} />
    <Part is="RaiseButton" id="buildBtn" kind="main" labelKey="store026" left={182} right={0} bottom={0} />
  </Skin>
);

/**
 * An icon, the gap and the description fill the row exactly: 84 + 14 + 270 = 368.
 */
const WIDTH = 368;

const soul = (
  <Popup>
    <Group width={WIDTH} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="ImageIcon" id="soulIcon" width={84} height={84} />
      <Group layout={rows({ gap: 4 })}>
        <Label id="descLab" style="text" width={270} />
        <Label id="countLab" style="gold" />
        <Label id="ownLab" style="quiet" />
      </Group>
    </Group>
    <Part is="NowNext" id="nowNext" width={WIDTH} height={76} />
    <Label id="tipLab" style="quiet" />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="RaiseButton" id="useBtn" labelKey="imm6" />
      <Part is="RaiseButton" id="useAllBtn" kind="primary" labelKey="turnup011" />
    </Group>
  </Popup>
);

/**
 * The keys match the tab id and the popup name in feature.ts.
 */
export const skins: Record<string, SkinData> = { CastingSoulView: casting, CastingSoulItemView: soul };
