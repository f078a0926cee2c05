import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

/** The `flexDirection` of a row of digits: they run from left to right in every language. */
export const useDigitRow = () => (useIsRightToLeft() ? "row-reverse" : "row");
