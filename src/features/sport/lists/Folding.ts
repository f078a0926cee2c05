/** A string if ids aren't unique in the list: see `regionKey`. */
export type SectionId = number | string;

/**
 * Which sections of a list are expanded: all or none of them, except for those that the player has
 * toggled.
 */
export interface Folding {
  readonly isAllOpen: boolean;
  readonly touched: ReadonlySet<SectionId>;
}

export const allOpen: Folding = { isAllOpen: true, touched: new Set() };
export const allClosed: Folding = { isAllOpen: false, touched: new Set() };

export const isOpen = ({ isAllOpen, touched }: Folding, sectionId: SectionId): boolean =>
  isAllOpen !== touched.has(sectionId);

export function toggleSection(folding: Folding, sectionId: SectionId): Folding {
  const touched = new Set(folding.touched);
  if (!touched.delete(sectionId)) touched.add(sectionId);
  return { ...folding, touched };
}

/** Expands or collapses all sections, and forgets the player's choice for single ones. */
export const toggleAll = ({ isAllOpen }: Folding): Folding => (isAllOpen ? allClosed : allOpen);

/** The key includes the sport, since a region may have competitions in several sports. */
export const regionKey = (sportId: number, regionId: number): SectionId => `${sportId}_${regionId}`;
