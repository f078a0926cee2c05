import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

const asItIs = (text: string) => text;
const isolated = (text: string) => text && `\u2066${text}\u2069`;

/** Isolates prices, amounts and scores, which are written from left to right in every language. */
export const useLeftToRight = (): ((text: string) => string) =>
  useIsRightToLeft() ? isolated : asItIs;
