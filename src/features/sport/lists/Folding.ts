/** Where one id may stand in several places, a text tells the sections apart. */
export type SectionId = number | string;

/** Which sections of a list are open: all of them or none, but for those that the player touched. */
export interface Folding {
  readonly isAllOpen: boolean;
  readonly touched: ReadonlySet<SectionId>;
}

export const allOpen: Folding = { isAllOpen: true, touched: new Set() };
export const allClosed: Folding = { isAllOpen: false, touched: new Set() };

export const isOpen = ({ isAllOpen, touched }: Folding, sectionId: SectionId): boolean =>
  isAllOpen !== touched.has(sectionId);

/** Opens or closes one section. */
export function toggleSection(folding: Folding, sectionId: SectionId): Folding {
  const touched = new Set(folding.touched);
  if (!touched.delete(sectionId)) touched.add(sectionId);
  return { ...folding, touched };
}

/** Opens or closes them all. */
export const toggleAll = ({ isAllOpen }: Folding): Folding => (isAllOpen ? allClosed : allOpen);

/** A region may have competitions in several sports. */
export const regionKey = (sportId: number, regionId: number): SectionId => `${sportId}_${regionId}`;
