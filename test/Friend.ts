import { encode } from '@msgpack/msgpack';
import { App } from '#core/App';
import { Door } from '#server/Door';
import type { Player } from '#server/Player';
import { unpackMessage } from '#server/wire';

type Message = [id: number, ...values: unknown[]];

/** Another real player at the same world. He has no screen: he says what a client would, and keeps what he hears. */
export class Friend {
  /** What the server has told him since the start or the last `heard.length = 0`. */
  readonly heard: Message[] = [];
  private door?: Door;

  constructor(readonly player: Player) {
    this.enter();
  }

  /** Comes by a connection of his own, also after he has left. */
  enter(): void {
    const { game } = this.player;
    this.door = new Door(game, {
      send: (frame) => this.heard.push(unpackMessage(frame)!),
      close: () => {
        this.door = undefined;
      },
    });
    this.door.receive(encode([0, game.players.issueKey(this.player)]));
  }

  /** His connection is gone. */
  leave(): void {
    this.door?.lost();
    this.door = undefined;
  }

  /** A request by its number. */
  send(id: number, ...values: unknown[]): void {
    if (!this.door) throw new Error(`${this.player.name} isn't there.`);
    this.door.receive(encode([id, ...values]));
  }

  /** Sends what a proxy of the game would: `friend.does(() => FamilyMsgProxy.joinFamily(id))`. */
  does(request: () => void): void {
    const messages: Message[] = [];
    const { socket } = App;
    socket.sendArgs = (...message: Message) => void messages.push(message);
    try {
      request();
    } finally {
      // The method of the class stands again.
      Reflect.deleteProperty(socket, 'sendArgs');
    }
    for (const message of messages) this.send(...message);
  }

  /** The body of the last message with that number. */
  told<Body>(id: number): Body | undefined {
    return this.heard.findLast((message) => message[0] === id)?.[1] as Body | undefined;
  }
}
