import { useState } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { JackpotPoolDetailsCard } from "./JackpotPoolDetailsCard";
import { useJackpot } from "./useJackpot";

interface Props {
  readonly id: string;
}

/** The pools of a jackpot, the largest first. Each expands to its winners. */
export function JackpotPools({ id }: Props) {
  const { pools = [], currency = "" } = useJackpot(id) ?? {};
  const [openPool, setOpenPool] = useState(pools[0]?.id);
  if (pools.length === 0) return <SectionNote text={translate("JACKPOTS.NO_POOLS")} />;
  // The card above already shows all of a single pool.
  if (pools.length === 1) return null;
  return (
    <View>
      <HairlineDivider />
      {pools.map((pool, position) => (
        <JackpotPoolDetailsCard
          key={pool.id}
          pool={pool}
          position={position}
          currency={currency}
          isOpen={pool.id === openPool}
          onTap={() => setOpenPool(pool.id === openPool ? undefined : pool.id)}
        />
      ))}
    </View>
  );
}
