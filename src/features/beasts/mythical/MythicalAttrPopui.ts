import { App } from '#core/App';
import { showAttributes } from '#widgets/attributes/showAttributes';
import { BaseAttrPopui } from '#widgets/tips/BaseAttrPopui';

/** All that an animal gives together with its parts. */
export class MythicalAttrPopui extends BaseAttrPopui {
  protected override draw(animal?: unknown): void {
    if (animal) showAttributes(this.attrDesc, App.ma.attributesOf(Number(animal)));
  }
}
