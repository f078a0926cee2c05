import type { DudRecord } from "@/core/bets/DudRecord";

/** Of the backend's own bet builder, and of a provider's. */
const builderTypes: readonly number[] = [50, 51];

/** Whether the whole bet comes from a bet builder. */
export const isBuilderDud = ({ type }: DudRecord): boolean => builderTypes.includes(type);
