import { GObj } from '../GObj.ts';
import { neighbour } from '../neighbours.ts';
import { zup } from '../zup.ts';

type Method = (...values: never[]) => unknown;

const redPoints = neighbour('rq', {
  addQueue: (_key: string, run: Method, receiver: unknown): void => void run.call(receiver),
});

/** Wrappers for one method of a class: `Foo.prototype.bar = DescriptorUtil.testTime(Foo, 'bar')`. */
export class DescriptorUtil {
  /** A red-dot method that many events ask for in a burst runs once, later and without arguments. */
  static delayRedPoint(owner: { prototype: object }, name: string): () => void {
    const method = methodOf(owner, name);
    const key = `${GObj.getQualifiedClassName(owner)}.${name}`;
    return function (this: unknown) {
      redPoints.addQueue(key, method, this);
    };
  }

  /** Writes to the console how long each call took. */
  static testTime(owner: { prototype: object }, name: string): (...values: unknown[]) => void {
    const method = methodOf(owner, name);
    const key = `${GObj.getQualifiedClassName(owner)}.${name}`;
    return function (this: unknown, ...values: unknown[]) {
      const start = performance.now();
      method.apply(this, values as never[]);
      zup.debug(`${key} 运行时间${performance.now() - start}`);
    };
  }
}

function methodOf(owner: { prototype: object }, name: string): Method {
  return (owner.prototype as Record<string, Method>)[name];
}
