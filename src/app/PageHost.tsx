/*
 * Renders the page named in a route's params on the theme's background, within an error
 * placeholder and a Suspense boundary. Components are resolved by name through a map that all
 * hosts share. When the page or the placeholder closes, the route's ticket is settled with the
 * result before the navigation goes back.
 */
import { type ComponentType, lazy, Suspense } from "react";
import { View } from "react-native";
import { type RouteParams, settlePage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import type { PageName } from "@/core/navigation/pages";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BuildErrorPlaceholder } from "@/shell/BuildErrorPlaceholder";
import { UnderConstructionPage } from "@/shell/UnderConstructionPage";
import { routes } from "./routes";

type AnyPage = ComponentType<PageProps<PageName>>;

/**
 * A name must give the same component at each render: a fresh `lazy` wrapper would make React
 * unmount the page and lose its state.
 */
const loaded = new Map<PageName, AnyPage>();

/** The page's component, fetched when the page is first opened. */
function pageOf(name: PageName): AnyPage {
  const known = loaded.get(name);
  if (known) return known;
  const load = routes[name] as (() => Promise<AnyPage>) | undefined;
  // `lazy` wants a module with a `default`, while the loaders resolve to the bare component.
  const page = load ? lazy(async () => ({ default: await load() })) : UnderConstructionPage;
  loaded.set(name, page);
  return page;
}

interface Props {
  readonly params: RouteParams;
  readonly goBack: () => void;
}

/** Draws the page that a route names, and closes it with its result. */
export function PageHost({ params, goBack }: Props) {
  const colors = useAppTheme();
  const Page = pageOf(params.name);
  const close = (result?: unknown) => {
    settlePage(params.ticket, result);
    goBack();
  };
  return (
    <View style={{ flex: 1, backgroundColor: colors.pageBackground }}>
      <BuildErrorPlaceholder where={params.name} onClose={close}>
        <Suspense fallback={null}>
          <Page name={params.name} arguments={params.arguments as never} close={close} />
        </Suspense>
      </BuildErrorPlaceholder>
    </View>
  );
}
