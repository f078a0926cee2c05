/*
 * Stands between the loading of a limit and its form. `PageContent` gets the load status, a
 * skeleton and the error texts, and the form itself is built from the loaded value only.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

interface Props<Value> {
  readonly status: LoadStatus;
  /** The limits in force; `undefined` until they've loaded, and after a failed load. */
  readonly value: Value | undefined;
  readonly onRetry: () => void;
  /**
   * A function, not ready elements, so that a form never has to deal with `undefined`. Only that
   * value is held back: a limit of 0 or `null` still reaches the form.
   */
  readonly children: (value: Value) => ReactNode;
}

/** Renders a limit form once the limits in force have loaded. */
export function LimitContent<Value>({ status, value, onRetry, children }: Props<Value>) {
  // Serves the empty state as well as the error: a missing value means that loading has failed,
  // not that the player has no limits.
  const errorTitle = translate("PROTECTION_ORDER.LOAD_ERROR");
  return (
    <PageContent
      status={status}
      isEmpty={value === undefined}
      skeleton={<FormSkeleton />}
      empty={{ drawing: "plug", title: errorTitle }}
      errorTitle={errorTitle}
      onRetry={onRetry}
    >
      {value !== undefined && children(value)}
    </PageContent>
  );
}

const FormSkeleton = () => (
  <SkeletonPage style={styles.form}>
    <SkeletonBlock width={180} height={20} radius={4} />
    <SkeletonBlock height={60} radius={4} />
    {repeat(3, () => (
      <SkeletonBlock height={64} radius={5} />
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({ form: { padding: 16, gap: 16 } });
