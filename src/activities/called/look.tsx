import {
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  type SkinData,
} from '#engine/skin/parts';
import type { PartKinds } from '#engine/ui/parts';
import { CardGround, familyColor, Popup, RowList } from '#widgets/look/index';
import type { StarItem } from './StarItem.ts';

/** Parts for a `StarItem`, or for a class of the event's own that extends it. */
type StarPart = {
  [Kind in keyof PartKinds]: PartKinds[Kind] extends StarItem ? Kind : never;
}[keyof PartKinds];

/** What an event with called bosses favours: a kind of damage, and three things that the player raises elsewhere. */
export const BonusStrip = ({
  star = 'StarItem',
  ...place
}: PartProps<'Group'> & { star?: StarPart }): PartData => (
  <Group width={444} height={72} {...place}>
    <CardGround radius={10} fillAlpha={0.78} lineColor={familyColor.accentShade} />
    <Group id="themeGroup" width={165} height={72}>
      <Image id="imgIcon" width={40} height={40} left={10} verticalCenter={0} tint={familyColor.accent} />
      <Label id="descImg" style="text" size={15} left={56} width={106} maxLines={3} verticalCenter={0} />
    </Group>
    <Group id="starGroup" x={173} height={72} layout={columns({ gap: 4, align: 'middle' })}>
      {([1, 2, 3] as const).map((index) => (
        <Part is={star} id={`starItem${index}`} />
      ))}
    </Group>
  </Group>
);

/** Who has struck a boss: the look of a `DamageRankPopup`. */
export const StrikersLook = ({ children }: { children?: PartChildren }): SkinData => (
  <Popup family="battle" titleKey="southrelic32" width={450}>
    <RowList
      id="rankList"
      itemRenderer="DamageRankItem"
      gap={5}
      width={416}
      height={330}
      emptyKey="list_empty"
    />
    <Group width={416} height={26}>
      <Label id="myRankLab" style="gold" left={8} verticalCenter={0} />
      <Label id="myDamageLab" style="gold" right={8} verticalCenter={0} />
    </Group>
    {children}
  </Popup>
);
