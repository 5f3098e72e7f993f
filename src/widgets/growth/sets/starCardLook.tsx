/*
 * Fills `RaiseLook` with the parts that a popup for starred cards reads by their ids: the stars, a
 * bar for levels, and a card with the cost and button of the next star. Without `points` there is
 * no `levelBar`, so code has to check for it.
 */
import { Group, Label, Part, type SkinData } from '#engine/skin/parts';
import { Card } from '../../look/index.ts';
import { RAISE_WIDTH, RaiseLook } from '../looks/index.ts';

/**
 * Taken from the parameters of `RaiseLook`, so these options keep its types and pass through
 * unchanged.
 */
type Land = Pick<Parameters<typeof RaiseLook>[0], 'titleKey' | 'family' | 'view'>;

interface StarCardOptions extends Land {
  /** Levels rise by points. */
  points?: boolean;
  /** Places for stars: more of them are drawn in another colour. */
  places?: number;
}

/** The look of a `StarCardPopup`. */
export const StarCardLook = ({ points = false, places = 10, ...land }: StarCardOptions): SkinData =>
  RaiseLook({
    ...land,
    height: 216,
    holds: true,
    children: [
      <Part is="StarRow" id="starView" places={places} size={28} />,
      points && <Part is="LevelBar" id="levelBar" width={RAISE_WIDTH} />,
      <Card id="starGroup" width={RAISE_WIDTH} height={64}>
        <Group left={4} width={232} verticalCenter={0}>
          <Label id="costTxt2" style="text" width={232} maxLines={2} />
        </Group>
        <Part
          is="RaiseButton"
          id="upBtn"
          kind="plain"
          width={128}
          right={0}
          verticalCenter={0}
          labelKey="knight021"
        />
      </Card>,
    ],
  });
