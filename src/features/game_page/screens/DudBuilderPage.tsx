import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { PageProps } from "@/core/navigation/PageProps";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { useController } from "@/core/state/useController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { providerUrl } from "@/features/betslip/builder/provider/providerUrl";
import { WebDudBuilderController } from "@/features/betslip/builder/provider/WebDudBuilderController";
import { useFrameAccess } from "@/features/chat/components/useFrameAccess";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";

/** The message that the page sends once the player has built a bet. The app then asks for the stake. */
const wish = "addToBetslip";

export function DudBuilderPage({ arguments: game }: PageProps<"DudBuilderPage">) {
  const { fixtureId, team1Name, team2Name } = game;
  const title = `${team1Name} v ${team2Name}`;
  const builder = useController(WebDudBuilderController);
  const oddsFormat = useController(BetslipController, ({ context }) => context.oddsFormat);
  const insets = useContext(SafeAreaInsetsContext);
  const { hasAccess } = useFrameAccess();
  return (
    <>
      <MainAppBar title={title} />
      <WebPageContent
        page={embeddedPage(providerUrl(fixtureId, oddsFormat), wish, true)}
        isTransparent
        allowsCamera
        // The provider's page may navigate within its frame, but not replace our page around it.
        onNavigate={(_url, isMainFrame) => !isMainFrame}
        onMessage={(name, message) =>
          name === wish && hasAccess() && builder.setProviderDud(message, title)
        }
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
