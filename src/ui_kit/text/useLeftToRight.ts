import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

const asItIs = (text: string) => text;
const isolated = (text: string) => text && `\u2066${text}\u2069`;

/** Prices, amounts and scores are written from left to right in every language, as one unit. */
export const useLeftToRight = (): ((text: string) => string) =>
  useIsRightToLeft() ? isolated : asItIs;
