/** The frame of the exchange. */
export const EXCHANGE = 'EightTrigramsExchangeFrame';
