import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming } from '#core/tables/messages';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import type { Run } from '../Calendar.ts';
import type { WorldFeature } from '../defineWorld.ts';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';

interface OpenHours {
  /** For the `defineWorld` of the feature. */
  windows: NonNullable<WorldFeature['windows']>;
  /** Opens the hours of this number, from 1 on, now. */
  open(game: GameServer, hour: string): void;
  /** The hours that are on. */
  run(game: GameServer): Run | undefined;
  /** The second at which the last of today's hours ends; 0 once they are over. */
  ends(game: GameServer): number;
  /** Clients know the hours from the configuration. Those that were opened out of turn are told. */
  tell(player: Player): void;
}

/**
 * Hours of the day that stand in a configuration value, as pairs of seconds after midnight: beginning and end, or
 * beginning and length. `opened` runs for all who are there as they begin.
 *
 *     const hours = openHours('palace', ConfigConst.PALACE_BOSS_OPEN_TIME, 'length');
 *     export default defineWorld({ windows: hours.windows, login: { counters: hours.tell } });
 */
export function openHours(
  name: string,
  config: string,
  second: 'end' | 'length' = 'end',
  opened?: (player: Player) => void,
): OpenHours {
  const hours = () =>
    parseNotation(TemplateManager.getConfigValue(config), 'rows').map(([openTime, value], index) => ({
      name: `${name}_${index + 1}`,
      openTime,
      endTime: second === 'length' ? openTime + value : value,
    }));

  function tell(player: Player): void {
    const { calendar } = player.game;
    const runs = hours().map((hour) => {
      const { start, end } = calendar.run(hour.name);
      const from = start - dayStart(start);
      return `${from},${second === 'length' ? end - start : from + end - start}`;
    });
    player.send(Incoming.CommonMsgProxy.configTemp, { [config]: runs.join('|') });
  }

  return {
    tell,
    windows: (game) =>
      Object.fromEntries(
        hours().map(({ name: hour, ...window }) => [
          hour,
          {
            ...window,
            opens() {
              for (const player of game.players.online()) {
                tell(player);
                opened?.(player);
              }
            },
          },
        ]),
      ),
    open: ({ calendar }, hour) => calendar.openNow(`${name}_${hour}`),
    ends: ({ calendar, clock }) =>
      Math.max(
        0,
        ...hours()
          .map((hour) => calendar.run(hour.name))
          .flatMap(({ start, end }) => (start < clock.today() + DAY_SECONDS ? end : [])),
      ),
    run: ({ calendar }) =>
      hours()
        .filter((hour) => calendar.isOpen(hour.name))
        .map((hour) => calendar.run(hour.name))[0],
  };
}
