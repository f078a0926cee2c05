import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CmsPromotion } from "./CmsPromotion";
import { fetchPromotion } from "./fetchPromotions";

export class PromotionDetailsController extends ChangeNotifier {
  /** `undefined` until it has loaded, and if the promotion is over. */
  readonly promotion: HttpResource<CmsPromotion | undefined>;
  private id = 0;

  constructor(private readonly site: Pick<CmsSettingsService, "settings">) {
    super();
    const fetch = (signal: AbortSignal) => fetchPromotion(this.id, signal);
    this.promotion = new HttpResource(fetch, undefined, "promotion");
    this.include(this.promotion);
  }

  /**
   * Whether to show a legal warning of the risks of gambling. Some countries require it beside each
   * promotion.
   */
  get hasWarning(): boolean {
    return this.site.settings?.footer.showRegulationMessageInPopup === true;
  }

  load(id: number) {
    this.id = id;
    this.promotion.load();
  }
}
