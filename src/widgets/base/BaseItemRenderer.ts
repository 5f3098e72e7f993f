import { LoadingBaseItemRenderer } from '#boot/base/LoadingBaseItemRenderer';
import { type Hooked, screenHooks } from './screenHooks.ts';

// The type of the data passes through the mixin.
const Row = screenHooks(LoadingBaseItemRenderer) as unknown as new <T>() => Hooked<
  LoadingBaseItemRenderer<T>
>;

/** A row of a list, or a cell that shows one record by itself. */
export class BaseItemRenderer<T = unknown> extends Row<T> {}
