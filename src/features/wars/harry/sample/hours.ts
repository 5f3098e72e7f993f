const HOUR = 3600;

/** The hours of the wars, and how long each waits for fighters, in seconds of the day. */
export const warHours = [10, 13, 16, 19, 22].map((hour) => [hour * HOUR, (hour + 0.5) * HOUR] as const);
