import { handleAppLink } from "@/core/links/handleAppLink";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import type { watchAppLinks } from "@/core/platform/appLinks";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * Leads players where a link or a message from outside the app points, once they can go there. Of all
 * that comes until then, only the latest counts.
 */
export class DeepLinkController extends ChangeNotifier {
  constructor(private readonly watchLinks: typeof watchAppLinks) {
    super();
  }

  start() {
    this.own(this.watchLinks((link) => this.openLink(link)));
  }

  openLink(link: string) {
    this.follow(() => handleAppLink(link));
  }

  follow(lead: () => void) {
    this.own(whenAppIsOpen(lead), "latest");
  }
}
