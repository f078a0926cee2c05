/*
 * Chooses what the player sees here: a skeleton, an error, the reason why no exchange is possible,
 * or the form. Exchange joins the loyalty info and its status, the hurdle of the exchange and the
 * state of the profile. It watches the controller while mounted and passes the typed text down to
 * PointsExchangeForm, which sends the exchange.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openLoyaltyShopPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { PaymentFormSkeleton } from "@/features/wallet/components/PaymentFormSkeleton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { PageContent } from "@/ui_kit/states/PageContent";
import { formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import { PointsExchangeForm } from "../components/PointsExchangeForm";

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_PROGRAM.EXCHANGE_PAGE.${name}`, values);

/** Exchanges loyalty points for money. */
export const LoyaltyExchangePointsPage = () => (
  <View style={styles.page}>
    <MainAppBar title={textOf("TITLE")} actions={<AppBarAccountArea kind="casino" />} />
    <PlayersOnly>
      <Exchange />
    </PlayersOnly>
  </View>
);

/**
 * The hurdle picks one of three bodies. Without one, the form appears; "closed" offers the shop
 * instead; "tooFew" names the minimum. The form and "tooFew" read fields of `info` and so wait for
 * it, while "closed" needs only the points.
 */
function Exchange() {
  const { watch, requestLoyaltyInfo } = useController(LoyaltyController);
  const info = useController(LoyaltyController, (it) => it.info.value);
  // Gives way to "loading" until the profile is there, even if the info has already arrived.
  // isEmpty checks the same flag, so the content doesn't count as present with only one of the
  // two.
  const status = useController(LoyaltyController, (it) => it.infoStatus);
  const hurdle = useController(LoyaltyController, (it) => it.exchange.hurdle);
  const points = useController(LoyaltyController, (it) => it.points);
  // The player's points are unknown until the profile has loaded.
  const isKnown = useController(UserSessionController, (it) => it.isProfileLoaded);
  // Held here, so that the typed amount survives while an error or a spinner replaces the form.
  const [text, setText] = useState("");
  // Returns what watch returns, so leaving the page ends the watching.
  useEffect(() => watch(), [watch]);
  // Shared by the texts of both hurdles; the one for too few points adds the minimum to it.
  const values = { points: formatPoints(points) };
  return (
    <PageContent
      status={isKnown ? status : "loading"}
      isEmpty={!info || !isKnown}
      skeleton={<PaymentFormSkeleton />}
      empty={{ drawing: "star", title: translate("LOYALTY_PROGRAM.POINTS_ERROR") }}
      errorTitle={translate("LOYALTY_PROGRAM.POINTS_ERROR")}
      onRetry={requestLoyaltyInfo}
    >
      {info && !hurdle && <PointsExchangeForm info={info} text={text} onChanged={setText} />}
      {hurdle === "closed" && (
        <EmptyStateView
          drawing="star"
          title={textOf("CLOSED.TITLE")}
          text={textOf("CLOSED.TEXT", values)}
          action={{
            text: translate("LOYALTY_PROGRAM.BUTTON.SHOP"),
            // Names the exchange as the place from which the shop is opened.
            onTap: () => openLoyaltyShopPage("exchange"),
          }}
        />
      )}
      {info && hurdle === "tooFew" && (
        <EmptyStateView
          drawing="star"
          title={textOf("TOO_FEW.TITLE")}
          text={textOf("TOO_FEW.TEXT", {
            ...values,
            minPoints: formatPoints(info.minExchangePoints),
          })}
        />
      )}
    </PageContent>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
