import { BattleScene } from './BattleScene.ts';

/** For developers: the player walks the road for ever and meets nobody. @protocol */
export class TestScene extends BattleScene {
  private nodeIndex = 0;

  override actionOverHandler(): void {
    const nodes = this.mapData?.role?.nodes ?? [];
    if (this.nodeIndex >= nodes.length) this.nodeIndex = 0;
    const paths = nodes[this.nodeIndex]?.paths;
    if (this._playerHandler && paths) {
      this._playerHandler.paths = paths;
      this._playerHandler.nodeEnd();
    }
    this.nodeIndex++;
  }
}
