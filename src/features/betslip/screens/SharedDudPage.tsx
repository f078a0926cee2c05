import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import type { Page } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/shell/PageHeader";
import { CustomButton } from "@/ui_kit/CustomButton";
import { HairlineDivider } from "@/ui_kit/HairlineDivider";
import { PageFooter } from "@/ui_kit/PageFooter";
import { BetslipController } from "../BetslipController";
import { BetTitle } from "../components/sheet/BetTitle";
import { EventDataItemWidget } from "../components/sheet/EventDataItemWidget";

declare module "@/core/navigation/pages" {
  interface Pages {
    /** The placed bet of another player. Gives back whether this one wants the same. */
    SharedDudPage: Page<undefined, "add">;
  }
}

export function SharedDudPage({ close }: PageProps<"SharedDudPage">) {
  const { card } = useController(BetslipController).booking.shared;
  const canAdd = card?.selections.some(({ broken }) => !broken) ?? false;
  return (
    <>
      <PageHeader title={translate("SHARE_DUD.MODAL.TITLE")} />
      <ScrollView>
        {card && (
          <View style={styles.title}>
            <BetTitle card={card} />
          </View>
        )}
        {card?.selections.map((selection) => (
          <View key={selection.eventId}>
            <EventDataItemWidget selection={selection} />
            <HairlineDivider />
          </View>
        ))}
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="primary"
          text={translate(`SHARE_DUD.CONFIRMAITION_DIALOG.${canAdd ? "ADD" : "OK"}`)}
          onTap={() => close(canAdd ? "add" : undefined)}
        />
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({ title: { paddingTop: 8 } });
