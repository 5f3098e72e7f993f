import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { type Button, Events } from '#engine';
import { isRed, type RedRule } from '#redpoint/anyRed';
import { isAnyTabRed } from '#widgets/base/tabs';
import type { Door } from './doors.ts';

const way = (open: ScreenId, label: TextKey, art: string, dot: RedRule) =>
  ({ open, label, art, dot, show: () => isFrameOpen(open) }) satisfies Door;

/** Where a player grows stronger who has lost a fight, or isn't strong enough to go on. */
export const waysToGrow = {
  gearBtn: way(UIConst.ROLE, 'way_gear', 'role_json.sword_png', 'checkRoleRedPoint'),
  skillBtn: way(UIConst.SEALEDBOOK, 'way_skills', 'role_json.skill_png', 'checkSkillRedPoint'),
  forgeBtn: way(UIConst.STORE, 'way_forge', 'role_json.anvil_png', 'checkStoreRedPoint'),
  immBtn: way(UIConst.CELESTIAL, 'way_companions', 'role_json.companion_png', 'checkImmortalRedPoint'),
};

export interface WayToGrow {
  open: ScreenId;
  label: TextKey;
  show: () => boolean;
  dot: RedRule;
}

const page = (open: ScreenId, label: TextKey, dot: RedRule = () => isAnyTabRed(open)): WayToGrow => ({
  open,
  label,
  dot,
  show: () => isFrameOpen(open),
});

/** All screens on which a player grows stronger. */
export const placesToGrow: readonly WayToGrow[] = [
  waysToGrow.gearBtn,
  page(UIConst.BAG, 'bar_bag', 'checkCanUseGoods'),
  waysToGrow.forgeBtn,
  waysToGrow.immBtn,
  page(UIConst.TALISMAN, 'bar_talismans'),
  waysToGrow.skillBtn,
  page(UIConst.TURNPALL, 'left_turnup'),
  page(UIConst.ACHIEVEMENT, 'top_achievement'),
];

/** Where a contest is still closed, its main button is one to prepare by: it leads to what can be raised now. */
export function prepareBy(button: Button): void {
  button.label = Language.getString('way_prepare');
  button.addEventListener(Events.TOUCH_TAP, () => {
    const open = Object.values(waysToGrow).filter(({ show }) => show());
    const way = open.find(({ dot }) => isRed(dot)) ?? open[0];
    if (way) App.ui.openMain(way.open);
  });
}
