/** The e-sports, in the order in which they're requested. */
export const esportSportIds = [
  71, 73, 74, 75, 269, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 139, 144, 156, 157, 158, 169, 215,
  185, 240, 260, 120, 208,
] as const;

const esports: ReadonlySet<number> = new Set(esportSportIds);

export const isEsport = (sportId: number): boolean => esports.has(sportId);
