/*
 * Lets logged-in players change their advertising consents for sport and casino, one product per
 * tab. Preferences keeps the unsaved choices of both tabs, while NotificationsSettings shows those
 * of the open tab and reports each touch and each accepted order. After an order, goOn either
 * opens the other tab, if something is still unsaved there, or closes the page. Until the profile
 * has loaded, a skeleton takes the place of the settings.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { noticeValues } from "@/core/brand/noticeValues";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import type { ConsentProduct } from "@/core/session/MarketingConsentFlags";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import {
  NotificationsSettings,
  type TouchedConsents,
} from "../consent/components/NotificationsSettings";
import { consentChannels } from "../consent/consentChannels";

/**
 * The order of the tabs: the selected index points into this list.
 */
const products = ["sport", "casino"] as const;
/**
 * The first value of both touched and accepted, so a product that nobody has touched has the same
 * object in both and doesn't count as changed.
 */
const untouched = { sport: {}, casino: {} };

const textOf = (name: string) => translate(`USER.USER_PAGE.NOTIFICATIONS_SETTINGS.${name}`);

/** The page on which players choose the channels for advertising, such as e-mail or SMS. */
export const NotificationPreferencesPage = () => (
  <View style={styles.page}>
    <MainAppBar title={textOf("TITLE")} actions={<AppBarAccountArea kind="sport" />} />
    <PlayersOnly>
      <Preferences />
    </PlayersOnly>
  </View>
);

function Preferences() {
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const saved = useController(UserSessionController, ({ profile }) => profile.consents);
  const [index, setIndex] = useState(0);
  // Kept here and not in NotificationsSettings, whose key is the product: changing the tab mounts
  // it anew and would lose the choices.
  const [touched, setTouched] = useState<Record<ConsentProduct, TouchedConsents>>(untouched);
  // The profile shows an accepted change only once it has reloaded.
  const [accepted, setAccepted] = useState(touched);
  const product = products[index] ?? "sport";
  // Accepted holds the very object that was saved, so identity tells that nothing was touched
  // since. Otherwise the values decide: a channel that was switched off and on again equals the
  // saved one and is no change.
  const isChanged = (one: ConsentProduct) =>
    touched[one] !== accepted[one] &&
    consentChannels().some(
      ([channel]) => (touched[one][channel] ?? saved[one][channel]) !== saved[one][channel],
    );
  /** Each order is for one product: what is unsaved of the other comes next. */
  const goOn = () => {
    // With both tabs changed and casino just saved, this finds sport at index 0. With nothing left
    // it gives -1, and the page closes.
    const next = products.findIndex((one) => one !== product && isChanged(one));
    if (next < 0) return closePage("NotificationPreferencesPage");
    // Without this, the product just saved would still look changed after the next order, because
    // the profile has its old values, and the page would jump back to it instead of closing.
    setAccepted({ ...accepted, [product]: touched[product] });
    setIndex(next);
  };
  // All consents are saved together: before the profile has loaded, allowing one channel would forbid
  // the others.
  if (!isKnown) return <FilteredListSkeleton count={5} />;
  // Without the casino tab the index stays 0, so only sport consents can be touched and the first
  // accepted order closes the page.
  return (
    <>
      {noticeValues.showsCasinoConsents && (
        <View>
          <TextTabs
            tabs={products.map((key) => ({ key, label: textOf(`${key.toUpperCase()}_TAB`) }))}
            selectedIndex={index}
            onSelected={setIndex}
          />
          <HairlineDivider />
        </View>
      )}
      <NotificationsSettings
        key={product}
        product={product}
        touched={touched[product]}
        onTouched={(next) => setTouched({ ...touched, [product]: next })}
        onSaved={goOn}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
