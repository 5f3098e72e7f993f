interface Point {
  x: number;
  y: number;
}

interface Towards extends Point {
  /** The full distance of the two points. */
  dis: number;
}

interface Placed extends Point {
  parent?: Placed | null;
  stage?: object | null;
}

/** Angles, distances, random numbers and cut decimals. Angles are degrees; 90 points down the screen. */
export class GMath {
  static angle(x1: number, y1: number, x2: number, y2: number): number {
    const degrees = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
    return degrees < 0 ? degrees + 360 : degrees;
  }

  static sin(degrees: number): number {
    return GMath.toFixed(Math.sin((degrees * Math.PI) / 180), 4);
  }

  static cos(degrees: number): number {
    return GMath.toFixed(Math.cos((degrees * Math.PI) / 180), 4);
  }

  static distance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** The point short of the second one on the way there, or beyond it. */
  static towards(x1: number, y1: number, x2: number, y2: number, length: number, away = false): Towards {
    return along(x1, y1, x2, y2, x2, y2, away ? length : -length);
  }

  /** The point on the way from the first to the second one, or on the way back from there. */
  static towardSource(x1: number, y1: number, x2: number, y2: number, length: number, away = false): Towards {
    return along(x1, y1, x2, y2, x1, y1, away ? -length : length);
  }

  static random(low: number, high: number): number {
    return low > high ? low : low + Math.random() * (high - low);
  }

  /** Both ends are possible, each half as often as what lies between. */
  static randomInt(low: number, high: number): number {
    return low > high ? low : Math.round(GMath.random(low, high));
  }

  /** The next number of a repeatable sequence, from 1 to the modulus. */
  static randowFake(seed: number, modulus: number, multiplier: number, increment: number): number {
    return ((multiplier * seed + increment) % modulus) + 1;
  }

  /** True with the given chance in percent. */
  static rate(percentage: number): boolean {
    return percentage >= GMath.random(0, 100);
  }

  /** Cut, not rounded. */
  static toFixed(value: number, decimals: number): number {
    const power = 10 ** decimals;
    return Math.trunc(value * power) / power;
  }

  static rectContains(
    x: number,
    y: number,
    rect: { x: number; y: number; width: number; height: number },
  ): boolean {
    return x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
  }

  /** Where an object stands on the stage, by the places of its parents alone. */
  static getGlobal(object: Placed | null | undefined): Point {
    if (!object?.parent || !object.stage) return { x: 0, y: 0 };
    let { x, y } = object;
    for (let parent = object.parent; parent && parent !== object.stage; parent = parent.parent!) {
      x += parent.x;
      y += parent.y;
    }
    return { x, y };
  }
}

function along(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  fromX: number,
  fromY: number,
  length: number,
): Towards {
  const dis = GMath.distance(x1, y1, x2, y2);
  const part = dis && length / dis;
  return {
    x: Math.trunc(fromX + (x2 - x1) * part),
    y: Math.trunc(fromY + (y2 - y1) * part),
    dis,
  };
}
