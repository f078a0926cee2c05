import type { Backend } from "@/core/backend/Backend";
import type { Command, Json } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { translate } from "@/core/localization/translate";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { hasSameValues } from "@/core/state/hasSameValues";
import { fastTvProvider, type VideoChannel, type VideoStreamConfig } from "./VideoStreamsConfig";

/** Loads the URL of a game's stream. Each page has its own controller. */
export class VideoStreamController extends ChangeNotifier {
  /**
   * The stream to load: `current` for the game's own one, or `channel` for a race that is shown on a
   * channel with others.
   */
  current?: VideoStreamConfig;
  channel?: VideoChannel;
  /** The URL of the stream; empty until loaded. */
  link = "";
  /** Why the last request failed. `link` keeps its former value, for another try. */
  error = "";
  /**
   * Callback for a player who is waiting for the stream. Also called if it changes or ends meanwhile.
   */
  private onAnswer?: () => void;

  constructor(private readonly backend: Backend) {
    super();
  }

  loadGameVideo({ current, channel }: { current?: VideoStreamConfig; channel?: VideoChannel }) {
    const former = { ...this.current, ...this.channel };
    // After a reconnect, the same stream is passed again, and the link stays.
    if (!hasSameValues(former, { ...current, ...channel })) this.link = "";
    this.current = current;
    this.channel = channel;
    this.error = "";
    this.notify();
    this.renew();
  }

  /** Loads a new link, since they may expire. Call it when the player wants to watch. */
  renew(onAnswer = this.onAnswer) {
    this.onAnswer = onAnswer;
    const request = this.buildRequest();
    const ask = () =>
      request && this.backend.request(request, (outcome) => this.takeLink(readLink(outcome)));
    this.own(ask() ?? (() => undefined), "link");
    if (!request && onAnswer) this.takeLink({ error: translate("BROADCAST.ERRORS.NO_STREAM") });
  }

  private buildRequest(): Command | undefined {
    const { current, channel } = this;
    if (channel) return buildVideoUrlRequest(channel.providerId, channel.channel);
    if (!current) return undefined;
    const { providerId, videoId, assetId } = current;
    return providerId === fastTvProvider
      ? buildGameLinkRequest(videoId)
      : buildVideoUrlRequest(providerId, videoId, assetId);
  }

  private takeLink({ link = this.link, error = "" }: { link?: string; error?: string }) {
    this.link = link;
    this.error = error;
    this.notify();
    const { onAnswer } = this;
    this.onAnswer = undefined;
    onAnswer?.();
  }
}

/** Some providers send an error text instead of a URL. */
function readLink(outcome: RequestOutcome): { link?: string; error?: string } {
  if (outcome.status === "refused") return { error: outcome.answer.errorText };
  const answer = outcome.status === "answered" ? outcome.answer : { data: {} };
  const link =
    readJsonPath(answer, ["details", "Link"], "text") ?? readJsonPath(answer, ["data"], "text");
  if (link?.includes("not available")) return { error: link };
  if (link && isSecureAddress(link)) return { link };
  return { error: translate("BROADCAST.ERRORS.NO_STREAM") };
}

const buildVideoUrlRequest = (
  providerId: number,
  videoId: Json | undefined,
  assetId?: string,
): Command => ({
  command: "video_url_iframe",
  params: { asset_id: assetId, video_id: videoId, provider: providerId, use_hls: true },
  rid: assetId === undefined ? `VIDEO_URL_CHANNEL_${videoId}` : "VIDEO_URL",
});

const buildGameLinkRequest = (videoId: Json | undefined): Command => ({
  command: "get_game_link",
  params: { video_id: videoId },
  rid: "FAST_TV",
});
