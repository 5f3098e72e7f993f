import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { countdown } from '#core/time/later';
import type { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';

/** Until when the stall takes beans: `p2` days less than the event lasts, unless the player still has its tasks. */
function beansEnd(): number {
  const { goldBeanVo } = App.funny;
  if (!goldBeanVo) return 0;
  const { endTime, p2 } = goldBeanVo;
  return endTime - (App.task.adventureTask ? 0 : (Number(p2) || 0) * DAY_SECONDS);
}

/** The time left, on the scene around a view. The last second still counts. */
export function beansTime(view: BaseUI, end = beansEnd()): void {
  countdown(view, end + 1, (left) => {
    const time = left
      ? Language.getString('public050', DateUtil.formatDateBySec4(left - 1))
      : Language.getString('public035');
    setScene(view, { time });
  });
}
