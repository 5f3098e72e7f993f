/*
 * Builds the skins that such wheels share: the page with wheel, winners and buttons, and the popup
 * with the player's records. The ids are the names of the fields that the page classes declare, so
 * both must change together. What differs from wheel to wheel comes in as props.
 */
import {
  Button,
  columns,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartProps,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, type FamilyName, Frame, Popup, RowList, Wheel } from '#widgets/look/index';

type Titled = PartProps<'Label'>['textKey'];

/** The wheel stands in the land itself. */
const BAND = 520;
/**
 * The wheel's top is -400 - 52 = -452. Its lower edge thus ends 52 above the origin of its parent,
 * and its upper edge stays within the 520 of the band.
 */
const SIZE = 400;

/** A wheel of prizes under the open sky; the latest winners, the spins left and the one thing to do below it. */
export function TurntableLook({
  family = 'festival',
  view,
  titleKey,
  sectors,
  colours,
  great,
  children,
}: {
  family?: FamilyName;
  view: string;
  titleKey: Titled;
  sectors: number;
  colours: readonly [number, number];
  great: string;
  /** What stands below the winners. */
  children?: PartChildren;
}): SkinData {
  // The strip of winners reaches from 4 to 66, and the row of buttons holds to the bottom. The
  // children stand between them in the code but have to place themselves.
  return (
    <Frame family={family} titleKey={titleKey} scene={{ view, height: BAND }} height={760}>
      <Wheel
        id="machine"
        size={SIZE}
        sectors={sectors}
        colours={colours}
        great={great}
        horizontalCenter={0}
        top={-SIZE - 52}
      />
      <Group left={0} right={0} top={4} height={62}>
        <CardGround />
        <Part is="WonRecords" id="records" left={14} top={7} width={300} height={48} />
        <Button id="recordBtn" kind="small" labelKey="superturn01" right={8} width={112} verticalCenter={0} />
      </Group>
      {children}
      <Group horizontalCenter={0} bottom={0} layout={columns({ gap: 18, align: 'middle' })}>
        <Label id="timesLab" style="gold" size={20} />
        <Button id="turnBtn" kind="primary" labelKey="turntable_spin" width={200} height={56} />
        <Button id="rulesBtn" kind="small" label="?" width={40} />
      </Group>
    </Frame>
  );
}

/** `emptyKey` says what one finds there. */
export function TurntableRecordsLook({
  titleKey,
  emptyKey,
}: {
  titleKey: Titled;
  emptyKey: Titled;
}): SkinData {
  // The rows are drawn by `SuperTurnRecordItem`, whose skin is as wide as this group, 424, so the
  // two widths belong together.
  return (
    <Popup titleKey={titleKey} width={452}>
      <Group width={424} height={380}>
        <RowList
          id="itemList"
          itemRenderer="SuperTurnRecordItem"
          gap={6}
          virtual
          emptyKey={emptyKey}
          left={0}
          right={0}
          top={0}
          bottom={0}
        />
      </Group>
    </Popup>
  );
}
