/*
 * Lays out the three rune bags and names the look of their cards. Two of them share one layout and
 * differ in the cell and the buttons, whereas the chooser adds a row with a count and has a single
 * button. The ids must match the fields that the frame classes declare, because the frames fill in
 * the texts and hide the buttons that a mode doesn't need.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';
import { RuneGallery, runeCard } from '../core/look.tsx';

/**
 * The room for the chosen rune and the rows beneath it share this width.
 */
const WIDTH = 444;

/** Its room stays the same while nothing is chosen: nothing below moves away from a finger. */
const Chosen = ({ hint, height }: { hint: string; height: number }) => (
  <Group width={WIDTH} height={height}>
    <Part is="RunePanel" id="runePanel" fill />
    <Card id="hintGroup" fill>
      <Image
        source="rune_json.rune_lock_3_png"
        width={84}
        height={84}
        horizontalCenter={0}
        verticalCenter={-22}
      />
      <Label id={hint} style="quiet" size={20} horizontalCenter={0} verticalCenter={46} />
    </Card>
  </Group>
);

/** The chosen rune above all others; the buttons stand below. */
const bag = (itemRenderer: 'RunesBagItem' | 'RunesHighBagItem', buttons: PartChildren) => (
  <Popup width={472}>
    <Chosen hint="descTxt" height={264} />
    <RuneGallery id="itemList" itemRenderer={itemRenderer} height={348} emptyKey="runes_none" />
    <Group width={WIDTH} height={58} layout={columns({ gap: 10, align: 'middle', justify: 'center' })}>
      {buttons}
    </Group>
  </Popup>
);

/**
 * Here descTxt stands above the list, so the hint for an empty choice is unselectedTxt.
 */
const chooser = (
  <Popup width={472}>
    <Chosen hint="unselectedTxt" height={220} />
    <Group width={WIDTH} height={24}>
      <Label id="descTxt" style="quiet" size={17} left={2} verticalCenter={0} />
      <Label id="countTxt" style="number" size={22} right={2} verticalCenter={0} />
    </Group>
    <RuneGallery id="itemList" itemRenderer="RunesChooseItem" height={348} emptyKey="rune014" />
    <Button id="sureBtn" kind="main" width={260} />
  </Popup>
);

/**
 * A bag lists the buttons of all its modes. Browsing shows lockBtn, upstarBtn and intensifyBtn:
 * 110 + 130 + 184 and two gaps of 10 make 444, the full WIDTH, so none of them can grow unless
 * another shrinks.
 */
export const skins: Record<string, SkinData> = {
  RunesBagFrame: bag('RunesBagItem', [
    <Button id="lockBtn" width={110} />,
    <Button id="upstarBtn" width={130} />,
    <Button id="intensifyBtn" kind="main" width={184} />,
    <Button id="mosaicBtn" kind="main" width={260} />,
  ]),
  RunesHighBagFrame: bag('RunesHighBagItem', [
    <Button id="intensifyBtn" width={124} />,
    <Button id="composeBtn" width={110} />,
    <Button id="changeBtn" kind="main" width={180} />,
    <Button id="selectBtn" kind="main" width={260} />,
  ]),
  RunesChooseFrame: chooser,
  RunesBagItem: runeCard,
  RunesHighBagItem: runeCard,
  RunesChooseItem: runeCard,
};
