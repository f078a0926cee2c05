/*
 * Maps a menu item to its kind of button by looking its value up in the table for its type. Games
 * and links fall back to a general kind, while an unlisted product gets none.
 */
import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import type { ChapterKind } from "./ChapterKind";
import { gameChapters } from "./gameChapters";
import { linkChapters } from "./linkChapters";
import { integrationChapter, otherChapters } from "./otherChapters";
import { productChapters } from "./productChapters";

/** Returns the kind of button for a menu item; `undefined` if the app doesn't know how to open it. */
export function findChapter(item: CMSMenuModel): ChapterKind | undefined {
  const { type, value, integrationData } = item;
  if (type === "product") return own(productChapters, value);
  if (type === "game") return own(gameChapters, value) ?? otherChapters.game;
  if (type === "url") return findLinkChapter(value.toLowerCase()) ?? otherChapters.url;
  if (type === "content") return otherChapters.content;
  // Reached by all other types, including groups and a missing one.
  return integrationData && integrationChapter(integrationData);
}

/**
 * A plain lookup of "constructor" would find the method inherited from `Object.prototype`.
 */
const own = <Value>(table: Readonly<Record<string, Value>>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

const findLinkChapter = (link: string) =>
  linkChapters.find(([part]) =>
    typeof part === "string" ? link.includes(part) : part.test(link),
  )?.[1];
