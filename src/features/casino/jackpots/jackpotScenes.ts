/**
 * The colours of a jackpot's picture, the same in every theme. White text has to be readable on the sky.
 */
interface JackpotScene {
  readonly sky: string;
  readonly sea: string;
  readonly sun: string;
  readonly ice: string;
  readonly shade: string;
}

const blue = { sky: "#243B6B", sea: "#15254A", sun: "#F6E5A6", ice: "#D2E5F2", shade: "#8FB7DA" };

/** Colours by the jackpot's name. */
const scenes: Readonly<Record<string, JackpotScene>> = {
  "AMUSNET INTERACTIVE": {
    ...{ sky: "#7A1F2B", sea: "#4A0F1A", sun: "#FBB04C" },
    ...{ ice: "#F9D6B0", shade: "#F4603A" },
  },
  ApolloGames: {
    ...{ sky: "#3B2A63", sea: "#241842", sun: "#F9D0E4" },
    ...{ ice: "#CDBBF2", shade: "#8E74CC" },
  },
  "Orlandt JackPot": {
    ...{ sky: "#0F3D2E", sea: "#08261C", sun: "#E8C878" },
    ...{ ice: "#CFE8D6", shade: "#6FB08A" },
  },
};

export const findJackpotScene = (name: string): JackpotScene =>
  (Object.hasOwn(scenes, name) && scenes[name]) || blue;
