import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

const asItIs = (text: string) => text;
const isolated = (text: string) => text && `\u2066${text}\u2069`;

/**
 * Returns a function that keeps a text left to right in every language, as for prices, amounts and
 * scores.
 */
export const useLeftToRight = (): ((text: string) => string) =>
  useIsRightToLeft() ? isolated : asItIs;
