import { Group, Image, Label, Part, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { RedDot } from '../look/index.ts';

const SIZE = 62;

const cell = (
  <Skin>
    <Group layout={rows({ gap: 4, align: 'center' })}>
      <Group width={SIZE} height={SIZE}>
        <Image id="qualityImg" fill />
        <Part
          is="ImageIcon"
          id="iconImg"
          percentWidth={82}
          percentHeight={82}
          horizontalCenter={0}
          verticalCenter={0}
        />
        <Rectangle id="shadeImg" fill radius={8} color={0x0a0f14} fillAlpha={0.62} touchEnabled={false} />
        <Image
          id="lockImg"
          source="goods_json.cell_lock_png"
          width={24}
          height={24}
          horizontalCenter={0}
          verticalCenter={0}
        />
        <Label id="gradeLab" style="count" right={5} bottom={3} />
        <Image id="wornImg" source="goods_json.cell_worn_png" width={20} height={20} left={3} top={3} />
        <RedDot id="dotImg" />
      </Group>
      <Label id="textLab" style="quiet" />
    </Group>
  </Skin>
);

const row = (
  <Skin>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

export const skins: Record<string, SkinData> = { GrowthCell: cell, GrowthRow: row };
