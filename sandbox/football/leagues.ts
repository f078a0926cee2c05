interface League {
  readonly name: string;
  readonly region: string;
  readonly alias: string;
  readonly teams: readonly string[];
}

/** Where the sandbox's football is played. All of it is made up. */
export const leagues: readonly League[] = [
  {
    name: "Coastal League",
    region: "Northern Isles",
    alias: "NorthernIsles",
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
    name: "Lantern Cup",
    region: "Northern Isles",
    alias: "NorthernIsles",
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
    name: "Orchard Division",
    region: "Southmark",
    alias: "Southmark",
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
];
