/*
 * Lays out the sweeps popup from top to bottom: the counts over a picture, the gains of the last
 * sweep, the button with its price, and the ways to more sweeps. It holds no logic; the popup
 * class finds the parts by their ids and fills them.
 */
import { Button, columns, Group, Image, Label, Part, rows, type SkinData } from '#engine/skin/parts';
import { Card, Popup, Showcase } from '#widgets/look/index';

/**
 * Shared by the picture and the card below it, so that their edges line up.
 */
const WIDTH = 412;
/** Words stay readable on the brightest land. */
const rim = { stroke: 3, strokeColor: 0x2a1d1c };

/**
 * The key and the ids are a contract with the class RaidFrame: the loop makes goodsview1 to
 * goodsview5, and priceGroup wraps icon and price so that both vanish together. The two card
 * buttons have no label here, as the class ties them to their doors.
 */
export const skins: Record<string, SkinData> = {
  RaidFrame: (
    <Popup family="battle" titleKey="task35" width={444}>
      <Showcase family="battle" view="gate-rock-sweeps" width={WIDTH} height={150}>
        <Image
          source="relic/broadsword.png"
          width={120}
          height={120}
          right={20}
          top={14}
          touchEnabled={false}
        />
        <Group left={16} top={18} layout={rows({ gap: 6 })}>
          <Label id="freeLab" style="heading" {...rim} />
          <Label id="leftLab" style="text" {...rim} />
          <Label textKey="raid9" style="text" size={16} {...rim} />
        </Group>
      </Showcase>
      <Card width={WIDTH} padding={[12, 12]} layout={rows({ gap: 8, align: 'center' })}>
        <Label textKey="sweeps_last" style="gold" />
        <Group layout={columns({ gap: 12 })}>
          {([1, 2, 3, 4, 5] as const).map((place) => (
            <Part is="GoodsItemView" id={`goodsview${place}`} />
          ))}
        </Group>
      </Card>
      <Group layout={columns({ gap: 14, align: 'middle' })}>
        <Group id="priceGroup" layout={columns({ gap: 6, align: 'middle' })}>
          <Image source="game_json.icon_jade_png" width={26} height={26} />
          <Label id="acerLab" style="text" size={20} />
        </Group>
        <Button id="sweepBtn" labelKey="raid7" kind="main" width={250} />
      </Group>
      <Group layout={rows({ gap: 8, align: 'center' })}>
        <Label textKey="raid11" style="quiet" />
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Button id="goBtn" labelKey="sweeps_vip" kind="small" />
          <Button id="cardBtn1" kind="small" />
          <Button id="cardBtn2" kind="small" />
        </Group>
      </Group>
    </Popup>
  ),
};
