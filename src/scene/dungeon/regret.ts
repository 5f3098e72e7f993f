/** Seconds after which a fight is lost whose players have all fallen, and in which none has paid to stand up again. */
export const REGRET = 20;
