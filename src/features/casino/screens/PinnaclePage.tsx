/*
 * Shows two sites of one provider, sport and e-sports, as tabs for a logged-in player, and a login
 * prompt for a guest. PinnaclePage only decides between the two. PlayersPinnacle holds the page's
 * login controller and the tab state, and hands the controller to each site it mounts.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { usePageController } from "@/core/state/usePageController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PopupTrigger } from "@/features/notices/popups/components/PopupTrigger";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { LoginAttention } from "../products/components/LoginAttention";
import { PinnacleSite } from "../products/components/PinnacleSite";
import { ProductPage } from "../products/components/ProductPage";
import { PinnacleLoginController } from "../products/PinnacleLoginController";

/**
 * The position here is the tab's index: the tab titles, the selected index and the opened list all
 * rely on this order.
 */
const products = ["sport", "esport"] as const;

const popupPlaces = { sport: ["pinnacle"], esport: ["pinnacle_esports"] } as const;

/** A third-party sportsbook, and its e-sports. Each login is for the player who opened the page. */
export function PinnaclePage({ arguments: titled, close }: PageProps<"PinnaclePage">) {
  // An empty id means a guest and is falsy, so it leads to the login prompt below.
  const player = useController(UserSessionController, () => currentUserId());
  const title = titled?.title || translate("GAMES.GAMES_CHAPTERS.PINNACLE");
  // The key mounts a new PlayersPinnacle when the id changes. Without it, another player would
  // inherit the selected tab and the sites opened by the one before.
  if (player) return <PlayersPinnacle key={player} title={title} close={close} />;
  return (
    <ProductPage title={title} balance="sport">
      <PopupTrigger places={popupPlaces.sport} />
      <LoginAttention />
    </ProductPage>
  );
}

interface Props {
  readonly title: string;
  readonly close: () => void;
}

function PlayersPinnacle({ title, close }: Props) {
  const { settings } = useController(UserSettingsController);
  // Logs in with the odds format from the settings. A retry below logs in to a single product,
  // with the format known at the latest render.
  const logins = usePageController(PinnacleLoginController, (logins) =>
    logins.loginToPinnacle(settings.oddsFormat),
  );
  const [index, setIndex] = useState(0);
  // Indexes of the tabs visited so far. With 0 alone, the e-sports site isn't mounted at all. The
  // first tap on its tab makes this 0 and 1, and a tap back to 0 adds nothing, so both stay
  // mounted and only the style changes.
  const [opened, setOpened] = useState<readonly number[]>([0]);
  const select = (next: number) => {
    setIndex(next);
    if (!opened.includes(next)) setOpened([...opened, next]);
  };
  return (
    <ProductPage
      title={title}
      balance="sport"
      bar={
        <TextTabBarButton
          titles={[
            translate("PINNACLE.TABS.PINNACLE_SPORT"),
            translate("PINNACLE.TABS.PINNACLE_ESPORTS"),
          ]}
          selectedIndex={index}
          onTap={select}
        />
      }
    >
      <PopupTrigger places={popupPlaces[products[index] ?? "sport"]} />
      {products.map(
        (product, place) =>
          // Once opened, the sportsbook and the e-sports both stay mounted, so that the player finds
          // each as they left it.
          opened.includes(place) && (
            <View key={product} style={place === index ? styles.shown : styles.hidden}>
              <PinnacleSite
                logins={logins}
                product={product}
                onRetry={() => logins.login(product, settings.oddsFormat)}
                close={close}
              />
            </View>
          ),
      )}
    </ProductPage>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: "none" } });
