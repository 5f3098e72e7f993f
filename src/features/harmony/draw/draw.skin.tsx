/*
 * Describes how the draw page, the preview popup with its tiers and prizes, and the surrounding
 * frame look. The ids given here are the names under which the view classes declare their parts,
 * and each itemRenderer is a name that parts.ts registers. The stave takes its measures from
 * stave.ts, so the lines and the highlight stay on the same places.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, Popup, RowList } from '#widgets/look/index';
import { lineAt, STAVE } from './stave.ts';

const { width: WIDTH, height: HEIGHT } = STAVE;
/**
 * Room above the stave for the label and buttons. What stands below is placed from TOP + HEIGHT:
 * the hint begins at 46 + 366 + 10 = 422.
 */
const TOP = 46;
const INK = 0x7c5a34;
/** A melody that rises: neighbours stand apart, since their lines do. */
const NOTES = [42, 272, 94, 158, 147, 262, 199, 136, 252, 240, 304, 106, 356, 210, 402, 76];

/**
 * One curve serves the lines and the highlight, so they cover each other. It ends at 444 - 24 =
 * 420, and drawn from x 12 it leaves 12 free on either side.
 */
const bow = `M0 0 C${WIDTH * 0.3} -9 ${WIDTH * 0.68} 9 ${WIDTH - 24} 0`;

/**
 * The ids come from outside because the page holds two costs, and the view must be able to tell
 * their icons and labels apart.
 */
const Cost = ({ icon, label }: { icon: string; label: string }) => (
  <Group height={26} layout={columns({ gap: 5, align: 'middle' })}>
    <Part is="ImageIcon" id={icon} width={24} height={24} />
    <Label id={label} style="text" size={18} />
  </Group>
);

/**
 * The lines lie at 302, 246, 190, 134 and 78, from the first tier up. The highlight starts on the
 * first and takes no touches. The sixteen numbers in places are eight pairs, one for each prize of
 * a tier.
 */
const page = (
  <Skin>
    <Label id="awardLab" style="heading" size={20} left={4} top={9} />
    <Group right={0} top={0} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="preBtn" kind="pill" labelKey="harmony_lines" />
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <Group left={0} top={TOP} width={WIDTH} height={HEIGHT}>
      <Rectangle fill radius={14} color={0xf8efd6} colorTo={0xe6cf9f} lineColor={0xb98c4a} lineWidth={2} />
      {Array.from({ length: STAVE.lines }, (_, index) => (
        <Path x={12} y={lineAt(index + 1)} d={bow} lineColor={INK} lineWidth={1.6} lineAlpha={0.55} />
      ))}
      <Group id="stepImg" x={12} y={lineAt(1)} touchEnabled={false}>
        <Path d={bow} lineColor={0xe0822c} lineWidth={7} lineAlpha={0.35} />
        <Path d={bow} lineColor={0xc9541c} lineWidth={3} />
      </Group>
      <Part
        is="PrizeRing"
        id="machine"
        fill
        places={NOTES.join()}
        runner="crane_5"
        runnerTall={48}
        walk={8}
      />
    </Group>
    <Label
      id="effectDesc"
      textKey="harmony_draw_hint"
      style="quiet"
      size={16}
      left={4}
      top={TOP + HEIGHT + 10}
      width={290}
      maxLines={2}
    />
    <CheckBox id="effctChecbox" labelKey="harmony_at_once" right={2} top={TOP + HEIGHT + 12} />
    <Group
      left={0}
      right={0}
      bottom={0}
      height={92}
      layout={columns({ gap: 14, justify: 'center', align: 'bottom' })}
    >
      <Group layout={rows({ gap: 5, align: 'center' })}>
        <Cost icon="costIcon1" label="costLab1" />
        <Button id="oneBtn" kind="primary" width={168} labelKey="harmony_one" />
      </Group>
      <Button id="orcBtn" kind="round" label="+" />
      <Group layout={rows({ gap: 5, align: 'center' })}>
        <Cost icon="costIcon2" label="costLab2" />
        <Button id="tenBtn" kind="primary" width={168} labelKey="harmony_ten" />
      </Group>
    </Group>
  </Skin>
);

const pools = (
  <Popup titleKey="22" width={430}>
    <RowList
      id="itemList"
      scrollerId="scroller"
      itemRenderer="HmDrawPrePopListItem"
      gap={8}
      width={398}
      height={520}
    />
  </Popup>
);

/**
 * Four columns put eight prizes in two rows. They are 4 * 72 + 3 * 16 = 336 wide, and 2 * 66 + 16
 * = 148 high, which from 40 ends at 188 of the 190.
 */
const pool = (
  <Skin width={398} height={190}>
    <Card fill />
    <Label id="gradeTxt" style="gold" left={16} top={10} />
    <List
      id="itemList"
      left={28}
      top={40}
      itemRenderer="HmDrawPreGoodsItem"
      layout={tiles({ columns: 4, gap: 16 })}
    />
  </Skin>
);

const prize = (
  <Skin width={72} height={66}>
    <Part is="GoodsItemView" id="itemView" horizontalCenter={0} scaleX={0.9} scaleY={0.9} />
    <Image id="hasGetImg" source="icons/sign/check-mark.png" width={30} height={30} visible={false} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  HarmonyTreasureFrame: (
    <Frame
      family="realm"
      scene={{ view: 'willow-pavilion-lotus-music', hours: ['dawn', 'aurora'], height: 172 }}
      titleKey="harmony_music"
      height={784}
      tabs
    />
  ),
  HarmonyDrawView: page,
  HmDrawPreViewPop: pools,
  HmDrawPrePopListItem: pool,
  HmDrawPreGoodsItem: prize,
};
