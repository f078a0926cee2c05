/**
 * Holds a handful of competitions whose names and first teams are fixed instead of generated. Each
 * entry is tied to its sport and region only by a number and a string, so a change in either of
 * those tables has to be repeated here; the compiler checks neither.
 */
interface League {
  /**
   * Equals an `id` in sports.ts: 1 is football, 3 basketball and 4 tennis.
   */
  readonly sport: number;
  /**
   * The region's `alias`, as in "NorthernIsles", not its `name`, "Northern Isles".
   */
  readonly region: string;
  readonly name: string;
  /** The first teams. More are named after the region's towns or families. */
  readonly teams: readonly string[];
}

/** Competitions with fixed names. All others are named by `nameCompetition`. */
export const leagues: readonly League[] = [
  {
    sport: 1,
    region: "NorthernIsles",
    name: "Coastal League",
    teams: [
      "Northgate Rovers",
      "Lindholm Athletic",
      "Arctic Fjordmen of Upper Saltmarsh",
      "Velmora United",
      "Kestrel Vale",
      "Emberwick Wanderers",
      "Saltmarsh Town",
      "Sankt Orrin 08",
      "Port Hallow",
      "Brackwater Rangers",
    ],
  },
  {
    sport: 1,
    region: "NorthernIsles",
    name: "Lantern Cup",
    teams: [
      "Dunmere Town",
      "Wyndhaven City",
      "Quillport United",
      "Mirefield Albion",
      "Hollowmere",
      "Greywick Rovers",
      "Thistlecombe",
      "Oldbarrow Harriers",
    ],
  },
  {
    sport: 1,
    region: "Southmark",
    name: "Orchard Division",
    teams: [
      "Cidergate City",
      "Pellaro Nova",
      "Castel Brisa",
      "Monte Olivar",
      "Santa Quilla",
      "Vallespino",
      "Torre Amberina",
      "Deportivo Lunaria",
    ],
  },
  {
    sport: 3,
    region: "NorthernIsles",
    name: "Meridian League",
    teams: ["Harbour City Kites", "Northgate Ironworks"],
  },
  {
    sport: 4,
    region: "NorthernIsles",
    name: "Lanternport Open",
    teams: ["Oduvale, M.", "Kestrin, T."],
  },
];
