import { useFonts } from "expo-font";
import { useEffect, useState } from "react";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { reportError } from "@/core/diagnostics/reportError";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { useNotifier } from "@/core/state/useNotifier";
import { ThemeController } from "@/core/theme/ThemeController";
import { AppThemeProvider } from "@/core/theme/useAppTheme";
import { AlertHost } from "@/shell/AlertHost";
import { CaptchaOverlayView } from "@/shell/captcha/CaptchaOverlayView";
import { ToastHost } from "@/shell/ToastHost";
import { fonts } from "./fonts";
import { exposePreviewHook } from "./PreviewHook";
import { RootControllers } from "./RootControllers";
import { RootNavigator } from "./RootNavigator";
import { rootTable } from "./rootTable";
import type { ServiceLocator } from "./ServiceLocator";
import { startApp } from "./startup/startApp";
import { ServicesProvider } from "./useService";

interface Started {
  readonly services: ServiceLocator;
  readonly controllers: RootControllers;
}

async function start(): Promise<Started> {
  const services = await startApp();
  const controllers = new RootControllers(rootTable, services);
  controllers.startEager();
  exposePreviewHook(services);
  return { services, controllers };
}

export function App() {
  const [hasFonts, fontError] = useFonts(fonts);
  const [started, setStarted] = useState<Started>();

  useEffect(() => {
    start().then(setStarted, (error) => reportError(error, "start-up"));
  }, []);

  // A font that can't be loaded costs the looks, not the app.
  if (!started || !(hasFonts || fontError)) return null;
  return <RootView {...started} />;
}

/** What surrounds every page. A new language or theme draws it anew; the controllers stay. */
function RootView({ services, controllers }: Started) {
  const colors = useNotifier(controllers.find(ThemeController), ({ themeData }) => themeData);
  const revision = useNotifier(services.get(LanguageSystem), (language) => language.revision);
  return (
    <ServicesProvider value={services}>
      <ControllerSourceProvider value={controllers}>
        <AppThemeProvider value={colors}>
          <CaptchaOverlayView host={services.get(CaptchaChallengeHost)}>
            <RootNavigator key={revision} firstPage="LoadPage" />
            <ToastHost />
            <AlertHost />
          </CaptchaOverlayView>
        </AppThemeProvider>
      </ControllerSourceProvider>
    </ServicesProvider>
  );
}
