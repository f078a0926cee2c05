/** The parts that the tour explains, in its order. */
const onboardingTargetIds = ["user", "balance", "recommendedGames"] as const;

export type OnboardingTargetId = (typeof onboardingTargetIds)[number];

/** In points, from the window's upper left corner. */
export interface Place {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

interface MountedTarget {
  /** Returns the visible part; `undefined` if that's less than half. */
  readonly measure: () => Promise<Place | undefined>;
}

const mounted = new Map<OnboardingTargetId, MountedTarget>();

export function addOnboardingTarget(id: OnboardingTargetId, target: MountedTarget) {
  mounted.set(id, target);
  return () => {
    if (mounted.get(id) === target) mounted.delete(id);
  };
}

let covers = 0;

/**
 * Keeps the tour from explaining parts of a page under an overlay that isn't a page itself, such as the
 * menu. Pass it to `useEffect`.
 */
export function coverOnboardingTargets() {
  covers += 1;
  return () => {
    covers -= 1;
  };
}

export interface LitTarget {
  readonly id: OnboardingTargetId;
  readonly place: Place;
}

/** Returns the parts of the page that the tour explains and that are visible now. */
export async function findLitTargets(): Promise<readonly LitTarget[]> {
  if (covers > 0) return [];
  const found = await Promise.all(
    onboardingTargetIds.map(async (id) => ({ id, place: await mounted.get(id)?.measure() })),
  );
  return found.filter((target): target is LitTarget => target.place !== undefined);
}
