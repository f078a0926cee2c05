/*
 * Shows the load page until that page names the first page, then mounts the navigator with the
 * hosts and overlays around it. `setFirstPage` itself serves as `openNext`, so the decision taken
 * in the load page is also what unmounts it.
 */
import { memo, useEffect, useState } from "react";
import { appGate } from "@/core/navigation/appGate";
import type { PageName } from "@/core/navigation/pages";
import { hideSplashScreen } from "@/core/platform/splashScreen";
import { PersistentChatHost } from "@/features/chat/components/PersistentChatHost";
import { NetworkLogOverlay } from "@/features/developer/components/NetworkLogOverlay";
import { OnboardingShakeHost } from "@/features/onboarding/components/OnboardingShakeHost";
import { BroadcastWidget } from "@/features/sport/event/video/components/BroadcastWidget";
import { RootNavigator } from "../RootNavigator";
import { LoadPage } from "./LoadPage";

interface Props {
  /** Revision of the texts. All pages remount when it changes. */
  readonly revision: number;
}

/** The splash, then the pages. Their navigator mounts once, when the first page is known. */
export const StartFrame = memo(function StartFrame({ revision }: Props) {
  // Undefined means that start-up still runs. Nothing sets it back, so a new `revision` doesn't
  // bring the splash back.
  const [firstPage, setFirstPage] = useState<PageName>();
  useEffect(() => {
    if (!firstPage) return;
    // A start that ends within 500 ms never mounts the load page's own splash, which would
    // otherwise have made this call.
    hideSplashScreen();
    appGate.set("start", firstPage !== "MainNavigationPage");
  }, [firstPage]);
  if (!firstPage) return <LoadPage openNext={setFirstPage} />;
  return (
    <>
      <PersistentChatHost>
        <OnboardingShakeHost>
          <RootNavigator revision={revision} firstPage={firstPage} />
          <BroadcastWidget />
        </OnboardingShakeHost>
      </PersistentChatHost>
      <NetworkLogOverlay />
    </>
  );
});
