import { type ContentAudience, isAmong } from "@/core/content/ContentAudience";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CmsPromotion } from "./CmsPromotion";
import { fetchPromotions } from "./fetchPromotions";

type Audience = Pick<ContentAudience, "player" | "revision" | "addListener">;

/** The promotions of one category that are for this player. */
export class PromotionListController extends ChangeNotifier {
  /** Replaced only if a promotion has changed. */
  promotions: readonly CmsPromotion[] = [];
  private readonly all: HttpResource<readonly CmsPromotion[]>;
  private category = "";
  private revision: number;

  constructor(private readonly audience: Audience) {
    super();
    this.revision = audience.revision;
    const fetch = (signal: AbortSignal) => fetchPromotions(this.category, signal);
    this.all = new HttpResource(fetch, [], "promotions");
    this.own(this.all.addListener(() => this.select()));
    this.own(() => this.all.dispose());
  }

  get status() {
    return this.all.status;
  }

  /** `category` is its slug on the site. */
  start(category: string) {
    this.category = category;
    this.own(this.audience.addListener(() => this.follow()));
    this.load();
  }

  readonly load = () => {
    this.revision = this.audience.revision;
    this.all.load();
  };

  /** A new revision, after a reconnect, a login or a change of language, may bring other promotions. */
  private follow() {
    if (this.revision === this.audience.revision) this.select();
    else this.load();
  }

  private select() {
    const { categoryId } = this.audience.player;
    const next = this.all.value.filter((one) => isAmong(categoryId, one.customProfileTypes));
    const isSame = next.length === this.promotions.length;
    if (!isSame || next.some((one, index) => one !== this.promotions[index])) {
      this.promotions = next;
    }
    this.notify();
  }
}
