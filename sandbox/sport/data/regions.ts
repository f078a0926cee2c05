/** A fictional region. The names of its towns, clubs and people are combined from these parts. */
export interface Region {
  readonly name: string;
  /**
   * The same name without spaces. The fixed competitions refer to their region by it.
   */
  readonly alias: string;
  /**
   * For teams, a start and an end are joined without a space. Here 13 starts and 9 ends give 117
   * towns in the Northern Isles; with 7 club additions, 819 team names pass before one repeats.
   */
  readonly towns: Parts;
  /** Additions to the town's name; "" for none. */
  readonly clubs: readonly string[];
  /**
   * Used for players and pairs: the first player of the Northern Isles is "Brandamble, A.", the
   * first pair "Brandamble / Corlettle".
   */
  readonly families: Parts;
}

/**
 * Neither list may be empty, since names are picked with the remainder of a division by its
 * length. The order counts, too: inserting an entry shifts the names that existing indexes
 * produce.
 */
export interface Parts {
  readonly starts: readonly string[];
  readonly ends: readonly string[];
}

/**
 * Position and length of this list go into the names of e-sports squads. Southmark is at 1 of 8,
 * so its squad 2 gets combination 2 * 8 + 1 = 17, "Cobalt Engines". Adding or moving a region
 * renames squads. The position is found by identity, so pass these objects themselves, not copies.
 */
export const regions: readonly Region[] = [
  {
    name: "Northern Isles",
    alias: "NorthernIsles",
    towns: parts(
      "Brack Cinder Ember Gorse Heather Kestrel Lantern Mire Oat Quill Salt Tallow Thistle",
      "barrow combe fell garth haven mere moor stead wick",
    ),
    clubs: ["Rovers", "Town", "Athletic", "", "Wanderers", "Albion", "Harriers"],
    families: parts(
      "Brand Corl Dunn Hask Marl Oster Penn Tarr Wyck",
      "amble ettle ibe ollock ushin",
    ),
  },
  {
    name: "Southmark",
    alias: "Southmark",
    towns: parts(
      "Amber Bris Calv Fior Lun Mirav Oliv Pell Quil Sarr Torv Valesp",
      "adoro anovia antessa aroba ellino umbra",
    ),
    clubs: ["Calcio", "", "Unida", "Nova", "Sportiva"],
    families: parts("Bell Cast Dor Ferr Lomb Mont Quar Salv Vent", "anzollo ettimar iverno uvale"),
  },
  {
    name: "Eastmarch",
    alias: "Eastmarch",
    towns: parts(
      "Bole Dravo Grodi Jaro Kremi Lubo Miro Rado Stavro Tvori Velo Zbori",
      "drevna dvor lyn menets novar sliva vitsa",
    ),
    clubs: ["Dynamit", "", "Metallik", "Sokolar", "Zorina"],
    families: parts("Bor Drag Gor Lev Mal Rud Stan Tar Vol", "amirek edvan ochev ustrin"),
  },
  {
    name: "High Fjords",
    alias: "HighFjords",
    towns: parts(
      "Bryn Eldr Gloam Hrav Isk Myrk Skjol Snirk Tjur Varg Ylv",
      "dalen fjell heim holt nes stad vaag",
    ),
    clubs: ["IF", "", "BK", "Idrett"],
    families: parts("Ask Bjel Dahl Frid Gren Hauk Norr Sund Torv", "eldur irsk osk umsen"),
  },
  {
    name: "Saffron Coast",
    alias: "SaffronCoast",
    towns: parts(
      "Ad Bamb Chir Dol Fum Kal Lem Mbor Ndal Olum Saf Tamb",
      "ando ariko embe iwara okoro umba unda",
    ),
    clubs: ["Stars", "", "United", "Palms"],
    families: parts("Ad Bak Chik Diall Kam Moy Nd Okor Sall", "abewi emundo iwaro ondeku"),
  },
  {
    name: "Pearl Archipelago",
    alias: "PearlArchipelago",
    towns: parts(
      "Ay Fuy Han Ishim Kir Mizur Nag Or Ruk Sey Toy Yum",
      "adorin aguwai amoriu ehamu etsu ozuka",
    ),
    clubs: ["", "Lanterns", "Blaze", "Tidals"],
    families: parts("Ak Fuj Har Ik Kob Mats Nish Sak Tak", "ahiruo ezuto ipanu omuri"),
  },
  {
    name: "Prairie Union",
    alias: "PrairieUnion",
    towns: parts(
      "Bison Copper Dust Flint Juniper Mesa Raven Sage Tumble Yucca",
      "bluff crossing dale gulch ridge water",
    ),
    clubs: ["City", "", "Union", "Athletic Club"],
    families: parts("Ashb Carv Dawl Hart Kell Merr Nol Pres Whitt", "ibur ockle ombe ustin"),
  },
  {
    name: "Granite Cantons",
    alias: "GraniteCantons",
    towns: parts(
      "Brumm Distel Edel Fels Gams Holler Kupfer Murmel Wachtel Zinn",
      "ach au horn ingen matt see tal",
    ),
    clubs: ["", "FV", "Turnverein", "Frohsinn 09"],
    families: parts("Bied Eich Gamm Grub Kess Laub Murr Stelz Zell", "astok enzwil ofritz umperl"),
  },
];

/** Both lists are separated by spaces. */
export function parts(starts: string, ends: string): Parts {
  // A doubled space would add an empty part, and a part can't contain a space itself. `regions`
  // calls this function before its declaration, which relies on hoisting.
  return { starts: starts.split(" "), ends: ends.split(" ") };
}
