import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { Button, type ButtonKind, Container, type DisplayObject, ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** Where the player does what a task asks for. */
export interface Fulfilment {
  screen: string;
  /** The index of its tab, where others have main buttons of their own. */
  tab?: number;
  /** It can be done now, by the lit main buttons there. */
  when: () => boolean;
  /** The name of a smaller button there, which the player presses first while it is lit. */
  first?: string;
}

declare module '#core/contributions' {
  interface Feature {
    /**
     * What the realm's tasks ask the player to do on a screen, by the deed or measure that they count. Tasks without a
     * lesson of their own are led there; a lesson waits until it can be done.
     */
    fulfilments?: Partial<Record<number, Fulfilment>>;
  }
}

/** What acts on a page, and in its rows. */
export const ACTS: readonly ButtonKind[] = ['main', 'primary', 'smallPrimary'];

const fulfilmentOf = (type: number): Fulfilment | undefined => contributedTable('fulfilments')[type];

/** Where the realm's present task is fulfilled, if it can be. Whoever is busy on another tab there isn't led. */
export function presentFulfilment(): Fulfilment | undefined {
  const { taskOver, taskTemplate } = App.task.taskTurnVo;
  const fulfilment = taskOver ? undefined : fulfilmentOf(taskTemplate.type);
  return fulfilment?.when() && !isOnOtherTab(fulfilment) ? fulfilment : undefined;
}

function isOnOtherTab({ screen, tab }: Fulfilment): boolean {
  const frame = App.ui.getUIById(screen);
  return tab !== undefined && frame instanceof TabFrame && frame.tabIndex !== tab;
}

/** Whether the player can do something for the realm's present task now, as far as anybody can tell. */
export function canBeDone(): boolean {
  const { taskOver, taskTemplate } = App.task.taskTurnVo;
  return !taskOver && (fulfilmentOf(taskTemplate.type)?.when() ?? true);
}

/** The button of a screen that acts, and for which something waits. The page's own comes first, unless another is named. */
export function litMainButton(screen: DisplayObject | undefined, first?: string): DisplayObject | undefined {
  const lit = screen instanceof Container ? buttonsIn(screen).filter(({ icon }) => icon !== null) : [];
  const named = first && lit.find(({ name }) => name === first);
  return named || ACTS.map((kind) => lit.find((button) => button.kind === kind)).find((button) => button);
}

function buttonsIn(object: DisplayObject): Button[] {
  if (!object.visible) return [];
  if (object instanceof Button) return object instanceof ToggleButton ? [] : [object];
  return object instanceof Container ? object.children.flatMap(buttonsIn) : [];
}
