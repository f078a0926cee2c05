/*
 * Starts the app once and renders its windows. The first window gets the promise of `start`; later
 * ones get the same services and controllers, after the listeners for links and push messages have
 * been started again. `App` renders nothing until then. `RootView` follows the theme, odds format,
 * language, lock and mandatory verification, and puts the providers and overlays around
 * `StartFrame`. State that must outlive a window belongs in the services or controllers, not in
 * these components.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { reportError } from "@/core/diagnostics/reportError";
import { OddsFormatterProvider } from "@/core/formats/useOddsFormatter";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { isRightToLeftLocale } from "@/core/localization/isRightToLeftLocale";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { DirectionFrame } from "@/core/platform/DirectionFrame";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { useNotifier } from "@/core/state/useNotifier";
import { ThemeController } from "@/core/theme/ThemeController";
import { AppThemeProvider } from "@/core/theme/useAppTheme";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { MandatorySumSubVerification } from "@/features/verification/gate/components/MandatorySumSubVerification";
import { VerificationRequiredGate } from "@/features/verification/gate/components/VerificationRequiredGate";
import { MandatorySumSubVerificationState } from "@/features/verification/gate/MandatorySumSubVerificationState";
import { PageSlotsProvider } from "@/page_frame/PageSlots";
import { AlertHost } from "@/shell/AlertHost";
import { AppLock } from "@/shell/AppLock";
import { ConnectionNotice } from "@/shell/ConnectionNotice";
import { CaptchaOverlayView } from "@/shell/captcha/CaptchaOverlayView";
import { DeepLinkController } from "@/shell/links/DeepLinkController";
import { PushMessageService } from "@/shell/links/PushMessageService";
import { PrivacyCover } from "@/shell/PrivacyCover";
import { pageSlots } from "@/shell/pageSlots";
import { ToastHost } from "@/shell/ToastHost";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { exposeDebugBridge } from "./DebugBridge";
import { RootControllers } from "./RootControllers";
import { rootTable } from "./rootTable";
import type { ServiceLocator } from "./ServiceLocator";
import { loadFontsInTime } from "./startup/loadFontsInTime";
import { StartFrame } from "./startup/StartFrame";
import { StartSequence } from "./startup/StartSequence";
import { startApp } from "./startup/startApp";
import { ServicesProvider } from "./useService";

interface Started {
  readonly services: ServiceLocator;
  readonly controllers: RootControllers;
}

/**
 * Neither `init` nor `prepare` is awaited, so their requests don't hold up the first render. Only
 * `startApp` does and, with a lock, the fonts.
 */
async function start(): Promise<Started> {
  const services = await startApp();
  const controllers = new RootControllers(rootTable, services);
  // Eager controllers send requests, which need a session. If `init` ends without one, the first session
  // is announced with "RECONNECT", and they load then.
  services
    .get(CorvexSocket)
    .init()
    .then(() => controllers.startEager());
  // Sends the requests of start-up before the first render, since they take a while. `LoadPage` awaits
  // the same promise, and handles its failure.
  services
    .get(StartSequence)
    .prepare()
    .catch(() => undefined);
  exposeDebugBridge(services, controllers);
  // A locked app shows the lock first, and that needs the fonts.
  if (controllers.find(PasscodeController).isLocked) await loadFontsInTime();
  return { services, controllers };
}

/**
 * Keeps the promise instead of its result, so that a window which opens during start-up waits for
 * the same start rather than making a second set of services. It lives in the module, since the
 * state of a component ends with its window.
 */
let running: Promise<Started> | undefined;

/** Android may close the app's window and open another, while the app itself runs on. */
async function openWindow(): Promise<Started> {
  if (!running) {
    // No `await` comes between the check and this assignment, so a second call can't start the app
    // again.
    running = start();
    return running;
  }
  const app = await running;
  // `find` is called without its object below, so it mustn't depend on the call to set `this`.
  const { find } = app.controllers;
  // A link or a push message may have opened this window. Phones report that only to new listeners, so
  // both services start listening again.
  for (const one of [find(DeepLinkController), find(PushMessageService)]) one.start();
  return app;
}

export function App() {
  const [started, setStarted] = useState<Started>();

  // Runs once for each mounted `App`. If the start fails, the error is reported, and `started`
  // stays undefined.
  useEffect(() => {
    openWindow().then(setStarted, (error) => reportError(error, "start-up"));
  }, []);

  return started && <RootView {...started} />;
}

/**
 * The providers and overlays around all pages. A new language or theme re-renders them; the controllers
 * stay.
 */
function RootView({ services, controllers }: Started) {
  const colors = useNotifier(controllers.find(ThemeController), ({ themeData }) => themeData);
  const odds = useNotifier(
    controllers.find(PermissibleOddsController),
    ({ formatter }) => formatter,
  );
  // This also keeps the layout's direction up to date: `currentLanguageKey()` is read during
  // rendering, and a new revision is what renders this component again after a change of language.
  const revision = useNotifier(services.get(LanguageSystem), (language) => language.revision);
  // Locking only changes props below. The pages keep their place in this tree, so nothing here
  // throws away their state.
  const isLocked = useNotifier(controllers.find(PasscodeController), ({ isLocked }) => isLocked);
  // While this is true, the mandatory verification takes the place of the toasts and alerts, whose
  // hosts are then unmounted.
  const isShut = useNotifier(
    controllers.find(MandatorySumSubVerificationState),
    ({ isShown }) => isShown,
  );
  // The lock and the privacy cover stand beside `CoverableView`, not in it, so `isCovered` doesn't
  // apply to them. They come after it because later siblings are drawn on top by default. Both are
  // still inside the providers, and can use the theme, services and controllers.
  return (
    <ServicesProvider value={services}>
      <ControllerSourceProvider value={controllers}>
        <AppThemeProvider value={colors}>
          <OddsFormatterProvider value={odds}>
            <DirectionFrame isRightToLeft={isRightToLeftLocale(currentLanguageKey())}>
              <PageSlotsProvider value={pageSlots}>
                <CoverableView isCovered={isLocked} style={styles.app}>
                  <CaptchaOverlayView
                    host={services.get(CaptchaChallengeHost)}
                    isLocked={isLocked}
                    notices={
                      isShut ? (
                        <MandatorySumSubVerification />
                      ) : (
                        <>
                          <ToastHost />
                          <AlertHost />
                        </>
                      )
                    }
                  >
                    <VerificationRequiredGate>
                      <ConnectionNotice socket={services.get(CorvexSocket)}>
                        <StartFrame revision={revision} />
                      </ConnectionNotice>
                    </VerificationRequiredGate>
                  </CaptchaOverlayView>
                </CoverableView>
                <AppLock />
                <PrivacyCover />
              </PageSlotsProvider>
            </DirectionFrame>
          </OddsFormatterProvider>
        </AppThemeProvider>
      </ControllerSourceProvider>
    </ServicesProvider>
  );
}

/**
 * Lets the app fill the window; without it, the view would take its height from its content.
 */
const styles = StyleSheet.create({ app: { flex: 1 } });
