/*
 * Lays out the scene that `SceneView` fills: the subject at the right, and the words at the left
 * over a soft shade. The ids are the fields that `SceneView` declares, so both change together.
 * The skin gives the starting sizes and what differs by state; `fill` then writes texts and
 * overrides some sizes at run time.
 */
import { columns, Group, Label, Part, Rectangle, rows, Skin } from '#engine/skin/parts';
import { familyColor } from '../look/index.ts';

/**
 * Labels that spread this also take no touches; `nameLab` and `prizeLab` have no shadow and say so
 * themselves.
 */
const shadow = { shadow: 5, touchEnabled: false };
/** Small texts stay readable on the brightest land. */
const rim = { stroke: 3, strokeColor: 0x2a1d1c };

/** How far each layer of the soft shade behind the words reaches beyond them. */
const SHADES = [2, 6, 10, 14, 18];
/**
 * All shades share this radius. Each has an alpha of 0.055, so where all five overlap they add up
 * to about 0.25, and it fades outwards as fewer overlap.
 */
const ROUND = 40;

/**
 * Some numbers have a partner in `SceneView.ts`. The name's `maxWidth` of 228 is `FULL_WIDTH` less
 * `BESIDE_SUBJECT`, 436 - 208, so a scene that gets narrower starts from the same width.
 */
export default (
  <Skin>
    <Part
      is="SubjectView"
      id="subjectView"
      right={112}
      bottom={14}
      states={{ aside: { right: 272 }, aloft: { bottom: 84 } }}
    />
    <Group left={20} bottom={16} states={{ above: { top: 34 }, hidden: { visible: false } }}>
      <Group id="wordsGroup">
        {SHADES.map((far) => (
          <Rectangle
            left={-far}
            right={-far}
            top={10 - far}
            bottom={4 - far}
            radius={ROUND}
            color={0x1a1418}
            fillAlpha={0.055}
            touchEnabled={false}
          />
        ))}
        <Group layout={rows({ gap: 0 })}>
          <Label
            id="nameLab"
            style="scene"
            size={36}
            maxLines={2}
            shrinks
            maxWidth={228}
            touchEnabled={false}
            states={{ aside: { maxWidth: 134 }, aloft: { maxWidth: 168 } }}
          />
          <Group id="prizeGroup" visible={false} layout={columns({ gap: 10, align: 'middle' })}>
            <Part is="GoodsItemView" id="prizeView" width={54} height={54} showNumTxt={false} />
            <Group layout={rows({ gap: 0 })}>
              <Label id="prizeNoteLab" style="text" size={17} {...rim} {...shadow} />
              <Label
                id="prizeLab"
                style="scene"
                size={22}
                maxLines={2}
                shrinks
                maxWidth={164}
                touchEnabled={false}
              />
            </Group>
          </Group>
          <Group id="numberGroup" layout={columns({ gap: 7, align: 'bottom' })}>
            <Label id="noteLab" style="text" size={19} bold {...rim} {...shadow} />
            <Label
              id="valueLab"
              style="number"
              size={29}
              textColor={familyColor.accent}
              maxLines={1}
              shrinks
              maxWidth={270}
              {...rim}
              {...shadow}
              states={{ aside: { maxWidth: 150, size: 25 }, aloft: { maxWidth: 150 } }}
            />
          </Group>
          <Label id="timeLab" style="text" size={18} bold {...rim} {...shadow} />
        </Group>
      </Group>
    </Group>
  </Skin>
);
