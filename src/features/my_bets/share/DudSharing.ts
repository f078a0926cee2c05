/*
 * Shares a bet either as a link to its image or through the players' chat; where the chat is
 * enabled, the player chooses. For images, sharingDudId doubles as the mark of the current
 * request: an image that arrives after a tap on another bet, or after a logout, finds a different
 * value and is dropped. The chat's request is instead owned under a key by which it can be
 * disposed of, and its token is kept for the chat.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { shareText } from "@/core/platform/shareText";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { MyBetsController } from "../MyBetsController";
import { MyBetsPart } from "../MyBetsPart";
import { type ShareLook, shareDudLink } from "./shareDudLink";

/** Shares bets: as a link to an image, or in the players' chat. */
export class DudSharing extends MyBetsPart {
  /** The bet whose image is being created. */
  sharingDudId: number | undefined;
  /** The token by which the chat finds the shared bet. */
  sharedDudToken = "";

  constructor(
    myBets: MyBetsController,
    backend: Backend,
    private readonly session: Pick<UserSessionController, "renewJwe">,
  ) {
    super(myBets, backend);
  }

  async shareDudAction(bet: DudRecord, look: ShareLook) {
    if (!isDudChatSharingEnabled()) return this.shareByLink(bet, look);
    const way = await openSheet("SelectPage", {
      title: translate("SHARE_DUD.BUTTON"),
      options: [translate("SHARE_DUD.MODAL.CHAT"), translate("SHARE_DUD_MODAL.OTHER")],
    });
    // The sheet gives the option's index: 0 is the chat, 1 the link. Any other result shares
    // nothing.
    if (way === 0) this.shareDudForCommunity(bet.id);
    else if (way === 1) await this.shareByLink(bet, look);
  }

  /**
   * Clearing the mark also stops an image still on its way, as shareByLink compares it on arrival.
   */
  override forgetPlayer() {
    this.disposeOwned("chat");
    this.sharedDudToken = "";
    this.setSharing(undefined);
  }

  private async shareByLink(bet: DudRecord, look: ShareLook) {
    this.setSharing(bet.id);
    // An HttpError isn't reported, other errors are; either way link becomes undefined and nothing
    // is shared.
    const link = await shareDudLink(bet, look).catch((error) => {
      if (!(error instanceof HttpError)) reportError(error, "picture of a bet");
    });
    // The player has logged out meanwhile, or shared another bet.
    if (this.sharingDudId !== bet.id) return;
    // After two quick taps on the same bet, the first image to arrive clears the mark, so the
    // second is dropped and the bet is shared once.
    this.setSharing(undefined);
    if (link) shareText(link);
  }

  private shareDudForCommunity(dudId: number) {
    const dispose = this.backend.request(buildShareForCommunityRequest(dudId), (outcome) => {
      if (outcome.status !== "answered") return;
      this.sharedDudToken = readJsonPath(outcome.answer, ["details", "dud_jwe"], "text") ?? "";
      // Without a token the chat still opens, but renewJwe is skipped.
      if (this.sharedDudToken) this.session.renewJwe();
      openPage("SocialMessengerPage");
    });
    this.own(dispose, "chat");
  }

  private setSharing(dudId: number | undefined) {
    this.sharingDudId = dudId;
    this.notify();
  }
}

function isDudChatSharingEnabled(): boolean {
  const { features, mainFabButton } = siteConfig();
  return features.dudShareToChat && mainFabButton.socialEngineChat.enabled;
}

const buildShareForCommunityRequest = (dudId: number): Command => ({
  command: "share_dud_for_community",
  params: { dud_id: dudId, token_type: "JWT", alg: "HS256" },
  rid: "SHARE_DUD_FOR_COMMUNITY",
});
