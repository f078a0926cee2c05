import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

const asItIs = (text: string) => text;
const marked = (text: string) => text && `\u200F${text}`;

/** A line of several parts runs as the page does, even if a Latin word is the first of them. */
export const usePageDirection = (): ((text: string) => string) =>
  useIsRightToLeft() ? marked : asItIs;
