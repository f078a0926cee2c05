import { collapseBlanks, plainText } from "@/core/formats/plainText";

/** Plain text of one line: without markup, its words one blank apart. */
export const stripHtmlAndCollapseSpaces = (text: string, strip = true): string =>
  strip ? collapseBlanks(plainText(text)) : text;
