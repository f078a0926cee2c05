/*
 * Lets the player pick a product and sends the request for it. The choice is kept in the
 * `requests` part of `BonusesController`, not in this component, so it survives a change of tabs.
 * A tap on the button either creates the request at once or, in an account of another currency,
 * first offers the switch to the token account.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AppText } from "@/ui_kit/text/AppText";
import { BonusesController } from "../../BonusesController";
import { bonusRequestSources } from "../ClientBonusRequest";
import { type RequestTabProps, useIsInTokenAccount } from "./RequestTabProps";

const textOf = (name: string) => translate(`BONUSES.TABS.SPORTSBOOK.${name}`);

/**
 * The three texts are translated one by one and joined by spaces into a single paragraph, so their
 * order matters.
 */
const descriptions = [
  "BONUS_REQUEST_DESCRIPTION_KZQ",
  "BONUS_REQUEST_DESCRIPTION_REQUEST",
  "BONUS_REQUEST_DESCRIPTION_REVIEW",
];

/** The tab on which players choose a product, and request a bonus for it. */
export function BonusRequestTab({ offerTokenAccount }: RequestTabProps) {
  const { requests } = useController(BonusesController);
  const source = useController(BonusesController, (it) => it.requests.source);
  const isCreating = useController(BonusesController, (it) => it.requests.isCreating);
  // A switch of accounts can take seconds; the button shows that it is loading meanwhile, just as
  // while a request is being created.
  const isSwitching = useController(ChildSessionController, (it) => it.isSwitching);
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const isInTokenAccount = useIsInTokenAccount();
  // Uses the `source` of the render that the player tapped. The callback therefore still holds the
  // product after the switch, even if `forget` has emptied the controller's own field by then.
  const ask = () => {
    if (!source) return;
    // Called within the tap, with nothing awaited before it, as `create` demands.
    if (isInTokenAccount) return requests.create(source);
    // Keeps the player's choice after the switch to the other account.
    offerTokenAccount(() => requests.chooseSource(source));
    // Reached only when the switch is offered, since the branch above has returned. It doesn't
    // wait for the player's answer.
    logAnalyticsEvent("bonuses_request_click", { bonus_name: source.name });
  };
  // A row counts as chosen if it is the very same object as `source`, so `chooseSource` has to be
  // given an element of `bonusRequestSources`, not a copy. The button needs both a product and a
  // loaded profile, because the profile's currency decides which way `ask` goes.
  return (
    <>
      <ScrollView style={styles.page}>
        <View style={styles.intro}>
          <AppText size="title" weight={600} role="heading">
            {translate("BONUSES.TITLE.SPORTSBOOK.BONUS_REQUEST")}
          </AppText>
          <AppText color="textSecondary">{descriptions.map(textOf).join(" ")}</AppText>
        </View>
        <SectionHeader title={translate("BONUSES.REQUESTS.WHAT_FOR")} />
        <View role="radiogroup">
          {bonusRequestSources.map((one) => (
            <ChoiceRow
              key={one.code}
              title={translate(one.label)}
              isChosen={one === source}
              onChoose={() => requests.chooseSource(one)}
            />
          ))}
        </View>
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={textOf("BONUS_REQUEST.REQUEST_BUTTON")}
          isEnabled={source !== undefined && isKnown}
          isLoading={isCreating || isSwitching}
          onTap={ask}
        />
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  intro: { gap: 8, padding: 16 },
});
