import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { feedingExperience, type PartCollection, partCollection } from '../partCollection.ts';

const { getPartUpg, getPartStar, getGroupUpg } = Outgoing.ControlSoulMsgProxy;
const { CONTROL_SOUL_PART_LEVEL, CONTROL_SOUL_PART_STAR, CONTROL_SOUL_GROUP } = MasterType;

export const getControlSoulGradeExp = feedingExperience(5);
const getControlSoulAttr = (value: number, level: number): number => growthCurve('attribute', level, value);
/** What a kite gives at a level. */
const commonUpgradeBygrade = getControlSoulAttr;

/** Kites that hold a soul by its string. Their pieces are fed, and each rises with the stars of all its pieces. */
export const controlSoul: PartCollection = partCollection({
  state: () => App.controlSoulManager,
  masters: [CONTROL_SOUL_PART_LEVEL, CONTROL_SOUL_PART_STAR, CONTROL_SOUL_GROUP],
  send: [getPartUpg, getPartStar, getGroupUpg],
  events: [GEvent.CS_PART_UPGRADE, GEvent.CS_PART_STAR, GEvent.CS_GROUP_UPGRADE],
  experience: getControlSoulGradeExp,
  attribute: getControlSoulAttr,
  attributes: (kite, level) =>
    grownAttributes(templateOf(controlSoul.groups, kite)?.attrid, (value) =>
      commonUpgradeBygrade(value, level),
    ),
  texts: { starred: 'store148', behind: 'kites_behind' },
});
