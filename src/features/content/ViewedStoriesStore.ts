/*
 * Keeps two preferences: the viewed story ids by group, and the groups recorded as viewed. Ids are
 * written as strings; reading turns them back into numbers and drops what isn't an integer.
 */
import { listOf } from "@/core/parsing/listOf";
import type { Preferences } from "@/core/platform/Preferences";

const storiesKey = "CMS_VIEWED_STORIES";
const groupsKey = "CMS_VIEWED_STORIES_GROUPS";

/** The ids of viewed stories, by the id of their group. */
export type ViewedStories = ReadonlyMap<number, readonly number[]>;

/** Stores which stories the player has seen. */
export class ViewedStoriesStore {
  constructor(private readonly preferences: Preferences) {}

  readViewedStories(): ViewedStories {
    const groups = Object.entries(this.preferences.readObject(storiesKey));
    // For a group key that isn't an integer, `toIds` gives an empty list, so the whole entry is
    // left out.
    return new Map(
      groups.flatMap(([group, stories]) =>
        toIds([group]).map((id) => [id, toIds(listOf(stories))] as const),
      ),
    );
  }

  readViewedGroups(): readonly number[] {
    return [...new Set(toIds(this.preferences.read(groupsKey, [])))];
  }

  save(stories: ViewedStories, groups: readonly number[]) {
    this.preferences.save(groupsKey, groups.map(String));
    const entries = [...stories].map(([group, ids]) => [group, ids.map(String)]);
    this.preferences.saveObject(storiesKey, Object.fromEntries(entries));
  }
}

/**
 * "x" becomes NaN and is dropped, but `Number(null)` is 0 and passes as an id.
 */
const toIds = (texts: readonly unknown[]): number[] =>
  texts.map((text) => Number(text)).filter(Number.isInteger);
