/*
 * Connects a store of limits to LimitForm. Whether there is a value decides what is shown, not the
 * status, so a reload that fails leaves the form in place as long as the store keeps its value.
 * Before the first value, the same header and children stand above a skeleton or an error with a
 * retry.
 */
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { LimitsPolicyHeader } from "../../components/LimitsPolicyHeader";
import { useWatched } from "../../components/useWatched";
import type { DepositLimits } from "../DepositLimits";
import type { OwnLimits } from "../OwnLimits";
import { LimitForm } from "./LimitForm";

/**
 * Callers pass the store; the plain limits and `isSaving` that the form needs are read from it
 * here.
 */
interface Props extends Omit<ComponentProps<typeof LimitForm>, "limits" | "isSaving"> {
  readonly limits: OwnLimits<DepositLimits>;
}

/** A tab with one kind of limits: the explanation, and the form once the limits in force are loaded. */
export function LimitTab({ limits: own, ...form }: Props) {
  const status = useNotifier(own, (it) => it.status);
  const limits = useNotifier(own, (it) => it.value);
  const isSaving = useNotifier(own, (it) => it.isSaving);
  useWatched(own);
  // `onAsk` comes after the spread props, so it wins over one from the caller. The method is
  // passed on its own, so it mustn't depend on how it is called.
  if (limits) return <LimitForm {...form} {...{ limits, isSaving }} onAsk={own.loadBehindForm} />;
  // Used for the empty state too: a load that ends without a value reads like one that failed.
  const errorTitle = translate("PROTECTION_ORDER.LOAD_ERROR");
  return (
    <LimitsPolicyHeader header={form.header} policy={form.policy}>
      {form.children}
      <PageContent
        status={status}
        isEmpty
        skeleton={<FieldsSkeleton />}
        empty={{ drawing: "plug", title: errorTitle }}
        errorTitle={errorTitle}
        onRetry={own.load}
      >
        {null}
      </PageContent>
    </LimitsPolicyHeader>
  );
}

const FieldsSkeleton = () => (
  <SkeletonPage style={styles.fields}>
    {repeat(3, () => (
      <SkeletonBlock height={64} radius={5} />
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({ fields: { gap: 12 } });
