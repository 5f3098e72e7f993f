/*
 * Lays out the view of the seats and the popup that fills one, both spaced by the gallery's
 * measures.
 */
import { Button, columns, Group, List, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { GALLERY, Gallery, MainAction, Popup } from '../../look/index.ts';

const { width, height, gap } = GALLERY;

const seats = (
  <Skin>
    <List
      id="seatList"
      itemRenderer="GalleryCell"
      horizontalCenter={0}
      top={0}
      layout={tiles({ columns: 3, gap })}
    />
    <MainAction id="bestBtn" labelKey="seats_best" />
  </Skin>
);

/**
 * The group starts with room for three columns and two rows, and `SeatPopup` resizes it to the
 * number of fighters. Selection isn't required, because nothing is selected when nobody is free.
 */
const choice = (
  <Popup titleKey="familywarship2" width={3 * width + 2 * gap + 28}>
    <Group id="cellGroup" width={3 * width + 2 * gap} height={2 * height + gap + 6}>
      <Gallery id="itemList" requireSelection={false} />
    </Group>
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="leaveBtn" width={130} labelKey="seats_leave" />
      <Button id="battleBtn" kind="main" width={260} labelKey="familywarship2" />
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = { BattleSeats: seats, SeatPopup: choice };
