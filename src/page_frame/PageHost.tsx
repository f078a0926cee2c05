import { type ComponentType, createContext, useContext, useEffect } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { openFirstPage, type RouteParams, settlePage } from "@/core/navigation/openPage";
import type { PageProps, Routes } from "@/core/navigation/PageProps";
import type { PageName } from "@/core/navigation/pages";
import { useRunningControllers } from "@/core/state/ControllerSource";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { KeyboardDockFrame } from "@/ui_kit/frames/KeyboardDock";
import { BuildErrorPlaceholder } from "./BuildErrorPlaceholder";
import { ComingPage } from "./ComingPage";
import { type PageFrame, PageFrameProvider } from "./PageFrame";
import { usePageSlots } from "./PageSlots";
import { UnderConstructionPage } from "./UnderConstructionPage";
import { loadAhead, useLoaded } from "./useLoaded";

type AnyPage = ComponentType<PageProps<PageName>>;

const Context = createContext<Routes>({});

export const RoutesProvider = Context.Provider;

/** Loads the code of these pages a second after the first render, so that they open at once. */
export function usePreloadedPages(names: readonly PageName[]) {
  const routes = useContext(Context);
  useEffect(
    () =>
      after(1000, () => {
        for (const name of names) {
          // A page that fails is loaded again when it opens.
          loadAhead(routes[name]).catch(() => undefined);
        }
      }),
    [routes, names],
  );
}

/** Returns the page once its code is loaded; `undefined` until then. */
export function usePage(name: PageName): AnyPage | undefined {
  const loader = useContext(Context)[name] as (() => Promise<AnyPage>) | undefined;
  const Page = useLoaded(loader);
  return loader ? Page : UnderConstructionPage;
}

interface Props {
  readonly params: RouteParams;
  readonly kind: PageFrame["kind"];
  /** For callers that have loaded it already. */
  readonly page?: AnyPage;
  readonly goBack: () => void;
}

/** Renders the page that a route names, and hands on its result when it closes. */
export function PageHost({ params, kind, page: Page = LoadedPage, goBack }: Props) {
  const { pageBackground: backgroundColor } = useAppTheme();
  const { PageSurroundings } = usePageSlots();
  useRunningControllers();
  const close = (result?: unknown) => {
    settlePage(params.ticket, result);
    goBack();
  };
  const isFirst = kind === "page" && params.ticket === undefined;
  return (
    // A tap that nothing else handles closes the keyboard.
    <View
      style={[kind === "sheet" ? styles.sheet : styles.page, { backgroundColor }]}
      onStartShouldSetResponder={() => Keyboard.isVisible()}
      onResponderRelease={() => Keyboard.dismiss()}
    >
      <PageFrameProvider value={{ kind, close: () => close() }}>
        <BuildErrorPlaceholder
          where={params.name}
          onClose={kind === "tab" || isFirst ? undefined : () => close()}
          onRetry={isFirst ? () => openFirstPage(params.name) : undefined}
        >
          <PageSurroundings page={params} kind={kind}>
            <KeyboardDockFrame>
              <Page name={params.name} arguments={params.arguments as never} close={close} />
            </KeyboardDockFrame>
          </PageSurroundings>
        </BuildErrorPlaceholder>
      </PageFrameProvider>
    </View>
  );
}

function LoadedPage(props: PageProps<PageName>) {
  const Page = usePage(props.name);
  useRunningControllers();
  return Page ? <Page {...props} /> : <ComingPage />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // As high as its content, but no higher than the sheet.
  sheet: { flexGrow: 1, flexShrink: 1 },
});
