/*
 * Lays out the abyss page from top to bottom: the board with the net, the gift for luck with its
 * progress, the best prizes of the layers, and a foot. The first three stand at fixed heights with
 * gaps of 4 between them, while the foot is tied to the bottom edge. It holds two groups in the
 * same place, drawGroup and nextGroup, of which RozerLuckView shows one at a time.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  columns,
  Group,
  Label,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround } from '#widgets/look/index';

/** Prizes in a net that narrows on its way down; the best one at its tip. */
const NET = '62,40,168,40,276,40,382,40,96,104,222,104,348,104,148,168,296,168,222,206';

/**
 * NET lists ten places as pairs of x and y, in rows of four, three, two and one. The last pair,
 * 222,206, is index 9, the one that large names. Since cellsOf sorts a layer's bags by p1, the
 * best prize lies at the tip only if its p1 is the highest of ten. Which place is great is not set
 * here, because the view works it out for each layer.
 */
const abyss = (
  <Skin>
    <Group left={0} right={0} top={0} height={256}>
      <Rectangle fill radius={26} color={0x2f9fb4} colorTo={0x0a1838} lineColor={0x8fe0e8} lineWidth={3} />
      <Path
        d="M20 6 L424 6 L262 238 Q222 256 182 238 Z"
        color={0xd8f4f4}
        alpha={0.12}
        lineColor={0xe0d0a0}
        lineWidth={3}
      />
      <Path
        d="M74 6 L230 246 M148 6 L232 238 M222 6 L222 246 M296 6 L212 238 M370 6 L214 246 M60 70 L384 70 M104 142 L340 142 M146 212 L298 212"
        lineColor={0xe0d0a0}
        lineWidth={1.5}
        lineAlpha={0.4}
      />
      <Part is="SubjectView" beast="cloudjelly_5" tall={62} x={40} y={236} />
      <Part is="SubjectView" beast="cloudjelly_3" tall={40} x={404} y={206} />
      <Part is="FlashBoard" id="machine" width={444} height={256} places={NET} large="9" cell={52} />
      <Button id="rulesBtn" kind="small" label="?" right={10} top={120} width={40} />
      <Label id="layerLab" style="gold" size={20} left={14} top={148} />
    </Group>
    <Group left={0} right={0} top={260} height={60}>
      <CardGround />
      <Part is="GoodsItemView" id="costIcon" width={48} height={48} left={8} verticalCenter={0} />
      <Label id="luckNumDesc" style="quiet" left={68} top={6} width={250} maxLines={1} shrinks />
      <ProgressBar id="culPro" kind="thin" left={68} top={32} width={180} />
      <Label id="culProLab" style="quiet" left={256} top={30} />
      <Button id="getBtn" kind="smallPrimary" labelKey="104" right={10} width={92} verticalCenter={0} />
    </Group>
    <Group left={0} right={0} top={324} height={62}>
      <Label textKey="abyss_big" style="gold" left={10} verticalCenter={0} />
      <Part is="PreviewList" id="itemList" right={4} width={208} height={62} verticalCenter={0} />
    </Group>
    <Group id="drawGroup" left={0} right={0} bottom={0} height={88}>
      <DrawButtons />
    </Group>
    <Group id="nextGroup" left={0} right={0} bottom={0} height={88}>
      <Group horizontalCenter={0} top={4} layout={columns({ gap: 6, align: 'middle' })}>
        <Label id="descLab1" style="text" />
        <Label id="descLab2" style="text" />
      </Group>
      <Button id="unLockBtn" kind="gold" width={220} height={48} horizontalCenter={0} bottom={0} />
    </Group>
  </Skin>
);

/**
 * The key has to be the name of the view class, whose declared members are found here as ids.
 */
export const skins: Record<string, SkinData> = { RozerLuckView: abyss };
