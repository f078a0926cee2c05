import type { CMSStoryModel } from "@/core/content/CMSStoryModel";
import { type CmsStoryGroup, cmsStoryGroup } from "@/core/content/CmsStoryGroup";
import type { ContentAudience } from "@/core/content/ContentAudience";
import type { ContentCache } from "@/core/content/ContentCache";
import { ContentLists } from "@/core/content/ContentLists";
import { cmsList } from "@/core/content/cmsSchemas";
import { cmsListUrl } from "@/core/content/cmsUrls";
import type { ViewedStories, ViewedStoriesStore } from "./ViewedStoriesStore";

/** The stories that the player may see, and which of them they have seen. */
export class CmsStoriesController extends ContentLists<"stories", CmsStoryGroup> {
  private viewedStories: ViewedStories;
  private viewedGroups: readonly number[];
  private ordered: readonly CmsStoryGroup[] = [];
  /** The values from which `ordered` was computed. */
  private orderedFrom: readonly unknown[] = [];

  constructor(
    audience: ContentAudience,
    last: ContentCache,
    private readonly viewed: ViewedStoriesStore,
  ) {
    const addressOf = () => cmsListUrl("stories");
    super(audience, { addressOf, read: cmsList(cmsStoryGroup), last });
    this.viewedStories = viewed.readViewedStories();
    this.viewedGroups = viewed.readViewedGroups();
  }

  /** Whether the stories haven't loaded yet, and none are cached. */
  get isWaiting(): boolean {
    return this.isUnknown("stories");
  }

  /** In the order of the site's editors, without groups that have nothing for this player. */
  get groups(): readonly CmsStoryGroup[] {
    return this.read("stories");
  }

  /** Groups with something new first. The same array until something changes. */
  get orderedGroups(): readonly CmsStoryGroup[] {
    const { groups, viewedGroups, viewedStories } = this;
    const sources = [groups, viewedGroups, viewedStories];
    if (sources.some((source, index) => source !== this.orderedFrom[index])) {
      const isViewed = ({ id }: CmsStoryGroup) => this.isGroupViewed(id);
      this.ordered = [...groups.filter((group) => !isViewed(group)), ...groups.filter(isViewed)];
      this.orderedFrom = sources;
    }
    return this.ordered;
  }

  /** A group that gets a new story counts as new again. */
  isGroupViewed(groupId: number): boolean {
    return this.viewedGroups.includes(groupId) && this.unviewedStories(groupId).length === 0;
  }

  unviewedStories(groupId: number): readonly CMSStoryModel[] {
    const viewed = this.viewedStories.get(groupId) ?? [];
    const group = this.groups.find(({ id }) => id === groupId);
    return (group?.stories ?? []).filter(({ id }) => !viewed.includes(id));
  }

  get firstGroupWithUnviewed(): CmsStoryGroup | undefined {
    return this.orderedGroups.find(({ id }) => this.unviewedStories(id).length > 0);
  }

  /** The group to play after this one: the next with unviewed stories, never an earlier one. */
  nextGroupWithUnviewed(groupId: number): CmsStoryGroup | undefined {
    const index = this.groups.findIndex(({ id }) => id === groupId);
    if (index < 0) return this.firstGroupWithUnviewed;
    const following = this.groups.slice(index + 1);
    return following.find(({ id }) => this.unviewedStories(id).length > 0);
  }

  /** Called for each story shown. Doesn't notify: the stories cover the row of groups. */
  markStoryViewed(storyId: number, groupId: number) {
    const stories = new Set(this.viewedStories.get(groupId)).add(storyId);
    this.viewedStories = new Map(this.viewedStories).set(groupId, [...stories]);
    const isKnown = this.groups.some(({ id }) => id === groupId);
    if (isKnown && this.unviewedStories(groupId).length === 0) this.addViewedGroup(groupId);
  }

  /** Called when the last story of a group is shown. */
  markGroupCompleted(groupId: number) {
    this.addViewedGroup(groupId);
    this.viewed.save(this.viewedStories, this.viewedGroups);
    this.notify();
  }

  protected override select(groups: readonly CmsStoryGroup[]) {
    const { includes } = this.audience;
    const isShown = (story: CMSStoryModel) => story.src !== "" && includes(story);
    return groups
      .map((group) => ({ ...group, stories: group.stories.filter(isShown) }))
      .filter(({ stories }) => stories.length > 0);
  }

  private addViewedGroup(groupId: number) {
    if (!this.viewedGroups.includes(groupId)) this.viewedGroups = [...this.viewedGroups, groupId];
  }
}
