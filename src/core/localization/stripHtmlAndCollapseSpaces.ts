/*
 * Turns text with markup into plain text, or returns it unchanged if `strip` is false.
 */
import { collapseBlanks, plainText } from "@/core/formats/plainText";

export const stripHtmlAndCollapseSpaces = (text: string, strip = true): string =>
  strip ? collapseBlanks(plainText(text)) : text;
