import type { DudRecord } from "@/core/bets/DudRecord";

/** Codes for our own bet builder and a provider's. */
const builderTypes: readonly number[] = [50, 51];

/** Whether the whole bet comes from a bet builder. */
export const isBuilderDud = ({ type }: DudRecord): boolean => builderTypes.includes(type);
