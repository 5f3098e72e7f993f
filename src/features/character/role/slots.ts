/** What an empty place for gear shows, by the kind of piece that belongs there. */
export const slotArt: Readonly<Record<number, string>> = {
  2001: 'role_json.broadsword_png',
  2002: 'role_json.crown_png',
  2003: 'role_json.robe_png',
  2004: 'role_json.bracers_png',
  2005: 'role_json.boots_png',
  2006: 'role_json.ring_png',
  2007: 'role_json.belt_png',
  2008: 'role_json.necklace_png',
  2009: 'role_json.triquetra_png',
  2010: 'role_json.chakram_png',
};
