/*
 * Draws the button for joining a tournament, or a checked mark in its place once the player is in.
 * Both the joined state and a running join are read from the controller, so buttons for the same
 * tournament change together, wherever they are shown. A tap is logged first and then goes to
 * askToJoin, which gets the join itself as a callback, or to the login offer for a guest.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { offerLogin } from "@/core/feedback/offerLogin";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { askToJoin } from "../askToJoin";
import type { Tournament } from "../Tournament";
import { TournamentsController } from "../TournamentsController";

interface Props {
  readonly tournament: Tournament;
  /** Where the button is shown, for analytics. */
  readonly place: string;
  /** An outlined button, for lists, which have many of them. */
  readonly isHollow?: boolean;
}

/** Joins a tournament, or shows that the player takes part. */
export function TournamentJoinButton({ tournament, place, isHollow = false }: Props) {
  const controller = useController(TournamentsController);
  const hasJoined = useController(TournamentsController, (all) => all.hasJoined(tournament));
  const isJoining = useController(TournamentsController, (all) => all.isJoining(tournament.id));
  // The early return has to stay below the hooks, since React needs the same hooks in each render.
  if (hasJoined) {
    return (
      <CustomButton
        style="selected"
        text={translate("TOURNAMENTS.JOINED_STATUS")}
        icon={<AppIcon name="check" size={20} color="selectedButtonText" />}
      />
    );
  }
  // The user is read when the tap comes, not at render, so a login since the last render counts.
  const tap = () => {
    logAnalyticsEvent("tournaments_join_click", { user_id: currentUserId(), place });
    if (currentUserId()) askToJoin(tournament, () => controller.join(tournament, place));
    else offerLogin();
  };
  return (
    <CustomButton
      style={isHollow ? "outlineGreen" : "primary"}
      text={translate("TOURNAMENTS.JOIN_BUTTON")}
      isEnabled={tournament.isJoinable}
      isLoading={isJoining}
      allowsRapidTaps={false}
      onTap={tap}
    />
  );
}
