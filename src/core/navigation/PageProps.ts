import type { ComponentType } from "react";
import type { PageArguments, PageName, PageResult } from "./pages";

/** Props of every page component. */
export interface PageProps<Name extends PageName> {
  readonly name: Name;
  readonly arguments: PageArguments<Name>;
  /** Closes this page; the `openPage` that opened it resolves with the result. */
  readonly close: (result?: PageResult<Name>) => void;
}

/** A feature's pages by name, each loaded when it is first opened. */
export type Routes = {
  readonly [Name in PageName]?: () => Promise<ComponentType<PageProps<Name>>>;
};
