import { registerPart } from '#engine';
import { AvatarPart } from '#widgets/figure/AvatarPart';
import { FigureView } from '#widgets/figure/FigureView';

/** Somebody from behind: there is where cloaks are seen. */
export class BackView extends FigureView {
  protected override createPart(kind: string): AvatarPart {
    return new AvatarPart(kind, 'back/');
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BackView: BackView;
  }
}

registerPart('BackView', BackView);
