import { useEffect, useState } from "react";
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
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { AlertHost } from "@/shell/AlertHost";
import { AppStateDetector } from "@/shell/AppStateDetector";
import { CaptchaOverlayView } from "@/shell/captcha/CaptchaOverlayView";
import { PrivacyCover } from "@/shell/PrivacyCover";
import { ToastHost } from "@/shell/ToastHost";
import { exposePreviewHook } from "./PreviewHook";
import { RootControllers } from "./RootControllers";
import { RootNavigator } from "./RootNavigator";
import { rootTable } from "./rootTable";
import { routes } from "./routes";
import type { ServiceLocator } from "./ServiceLocator";
import { StartSequence } from "./startup/StartSequence";
import { startApp } from "./startup/startApp";
import { ServicesProvider } from "./useService";

interface Started {
  readonly services: ServiceLocator;
  readonly controllers: RootControllers;
}

async function start(): Promise<Started> {
  const services = await startApp();
  const controllers = new RootControllers(rootTable, services);
  // What they ask the backend needs a session. Without one, they hear of the first by "RECONNECT".
  services
    .get(CorvexSocket)
    .init()
    .then(() => controllers.startEager());
  // Both take their time, so neither waits for the first drawing. A failure shows when they're needed.
  services
    .get(StartSequence)
    .prepare()
    .catch(() => undefined);
  routes.MainNavigationPage?.().catch(() => undefined);
  exposePreviewHook(services, controllers);
  return { services, controllers };
}

export function App() {
  const [started, setStarted] = useState<Started>();

  useEffect(() => {
    start().then(setStarted, (error) => reportError(error, "start-up"));
  }, []);

  return started && <RootView {...started} />;
}

/** What surrounds every page. A new language or theme draws it anew; the controllers stay. */
function RootView({ services, controllers }: Started) {
  const colors = useNotifier(controllers.find(ThemeController), ({ themeData }) => themeData);
  const odds = useNotifier(
    controllers.find(PermissibleOddsController),
    ({ formatter }) => formatter,
  );
  const revision = useNotifier(services.get(LanguageSystem), (language) => language.revision);
  const { isFinished } = services.get(StartSequence);
  return (
    <ServicesProvider value={services}>
      <ControllerSourceProvider value={controllers}>
        <AppThemeProvider value={colors}>
          <OddsFormatterProvider value={odds}>
            <DirectionFrame isRightToLeft={isRightToLeftLocale(currentLanguageKey())}>
              <CaptchaOverlayView host={services.get(CaptchaChallengeHost)}>
                <AppStateDetector socket={services.get(CorvexSocket)}>
                  <RootNavigator
                    key={revision}
                    firstPage={isFinished ? "MainNavigationPage" : "LoadPage"}
                  />
                </AppStateDetector>
                <ToastHost />
                <AlertHost />
              </CaptchaOverlayView>
              <PrivacyCover />
            </DirectionFrame>
          </OddsFormatterProvider>
        </AppThemeProvider>
      </ControllerSourceProvider>
    </ServicesProvider>
  );
}
