import { openOutsideLink } from "@/core/links/openOutsideLink";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import {
  buildEmbeddedHtmlDocument,
  type EmbeddedContent,
} from "../content/buildEmbeddedHtmlDocument";
import { handleHtmlViewNavigation } from "../content/handleHtmlViewNavigation";
import { TextSkeleton } from "./TextSkeleton";
import { useIsInFront } from "./useFrameHost";

/**
 * The address under which the HTML loads: a reserved domain, so that no real site shares its cookies and
 * permissions. Not https: on Android, an insecure page gets no access to the camera, nor do the frames
 * in it. "localhost" would count as secure.
 */
const baseUrl = "http://text.invalid/";

interface Props extends Omit<EmbeddedContent, "room"> {
  /** Called before the usual rules. Returns true if it has handled the link. */
  readonly onLink?: (address: string) => boolean;
  readonly testID?: string;
}

/** A piece of HTML from the site's editors or the backend, in the app's colours. It fills its parent. */
export function EmbeddedWebContent({ onLink, testID, ...content }: Props) {
  const colors = useAppTheme();
  const fabInset = useFabInset();
  const isInFront = useIsInFront();
  /** Returns whether the link loads in the text's own frame. */
  const follow = (address: string, isMainFrame: boolean) => {
    if (isMainFrame && (!isInFront() || onLink?.(address))) return false;
    return handleHtmlViewNavigation(address, isMainFrame);
  };
  return (
    <WebPageContent
      testID={testID}
      page={{ html: buildEmbeddedHtmlDocument({ ...content, room: fabInset }, colors), baseUrl }}
      isTransparent
      isIdle
      skeleton={<TextSkeleton />}
      onNavigate={follow}
      onOpenWindow={(address) => follow(address, true) && openOutsideLink(address)}
    />
  );
}
