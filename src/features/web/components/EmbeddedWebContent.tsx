import { useAppTheme } from "@/core/theme/useAppTheme";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import {
  buildEmbeddedHtmlDocument,
  type EmbeddedContent,
} from "../content/buildEmbeddedHtmlDocument";
import { handleHtmlViewNavigation } from "../content/handleHtmlViewNavigation";
import { TextSkeleton } from "./TextSkeleton";

/** Nobody's site: the text speaks for none, and none speaks for it. */
const baseUrl = "http://localhost/";

interface Props extends EmbeddedContent {
  /** Takes a link before the usual rules do. True: it has dealt with it. */
  readonly onLink?: (address: string) => boolean;
}

/** A piece of HTML from the site's editors or the backend, in the app's colours. It fills its parent. */
export function EmbeddedWebContent({ onLink, ...content }: Props) {
  const colors = useAppTheme();
  return (
    <WebPageContent
      page={{ html: buildEmbeddedHtmlDocument(content, colors), baseUrl }}
      isTransparent
      skeleton={<TextSkeleton />}
      onNavigate={(address, isMainFrame) =>
        !onLink?.(address) && handleHtmlViewNavigation(address, isMainFrame)
      }
      onOpenWindow={(address) => onLink?.(address) || handleHtmlViewNavigation(address, true)}
    />
  );
}
