import { type ContentAudience, isAmong } from "@/core/content/ContentAudience";
import { KeptResponse } from "@/core/http/KeptResponse";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CmsPromotion } from "./CmsPromotion";
import { fetchPromotions } from "./fetchPromotions";

type Audience = Pick<ContentAudience, "player" | "edition" | "addListener">;

/** The promotions of one category that are for this player. */
export class PromotionListController extends ChangeNotifier {
  /** The same list until something changes. */
  promotions: readonly CmsPromotion[] = [];
  private readonly all: KeptResponse<readonly CmsPromotion[]>;
  private category = "";
  private edition: number;

  constructor(private readonly audience: Audience) {
    super();
    this.edition = audience.edition;
    const fetch = (signal: AbortSignal) => fetchPromotions(this.category, signal);
    this.all = new KeptResponse(fetch, [], "promotions");
    this.own(this.all.addListener(() => this.select()));
    this.own(() => this.all.dispose());
  }

  get status() {
    return this.all.status;
  }

  /** `category` is its place on the site. */
  start(category: string) {
    this.category = category;
    this.own(this.audience.addListener(() => this.follow()));
    this.load();
  }

  readonly load = () => {
    this.edition = this.audience.edition;
    this.all.load();
  };

  /** After a break, for another player and in another language, there may be others. */
  private follow() {
    if (this.edition === this.audience.edition) this.select();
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
