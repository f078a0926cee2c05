/*
 * Maps a popup request to the props of `PopupWidget`, and joins the request's own callback with
 * the host's.
 */
import type { MainNavigatorPopupRequest } from "@/core/feedback/showMainNavigatorPopup";
import { handleAppLink } from "@/core/links/handleAppLink";
import { CashbackList } from "../../cashback/components/CashbackList";
import { MarketingConsent } from "../../components/MarketingConsent";
import { PopupWidget } from "./PopupWidget";

/**
 * Keyed by the `content` value of a request. A request without one shows its text instead.
 */
const contents = { consent: <MarketingConsent />, cashback: <CashbackList /> };

interface Props {
  readonly popup: MainNavigatorPopupRequest;
  readonly onClose: () => void;
}

/** One popup: a message of the site's editors, the consent to advertising, or the player's cashback. */
export function SitePopup({ popup, onClose }: Props) {
  const { title, text, link, content, onDeclined, onClosed } = popup;
  const close = () => {
    onClosed?.();
    onClose();
  };
  // Closes first, so `onClosed` has run before the link opens another page.
  const follow = () => {
    close();
    if (link) handleAppLink(link);
  };
  // Without `onClosed` there is neither button nor close icon, so the content itself must offer a
  // way out.
  return (
    <PopupWidget
      title={title}
      text={text}
      onPictureTap={link ? follow : undefined}
      content={content && contents[content]}
      heightFactor={content && 0.8}
      onButton={onClosed && close}
      onDeclined={onDeclined}
      onClose={onClosed && close}
    />
  );
}
