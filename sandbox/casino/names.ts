/** Each first word is combined with each second one: 80 × 75 gives the names of 6,000 slots. */
export const firstWords =
  "Copper Emerald Lantern Glass Tin Salt Clockwork Paper Velvet Amber Silver Midnight Golden Crimson Frozen Lucky Wild Hidden Royal Ancient Electric Crystal Thunder Desert Jungle Ocean Solar Lunar Neon Ruby Sapphire Ivory Marble Obsidian Scarlet Violet Cobalt Honey Cinnamon Maple Winter Summer Autumn Spring Northern Southern Eastern Western Silent Roaring Dancing Flying Sleeping Burning Shining Floating Secret Sacred Magic Mystic Turbo Mega Double Triple Seven Ninth Grand Little Brave Clever Gentle Merry Noble Quick Rusty Shady Tidal Urban Vivid Windy".split(
    " ",
  );

export const secondWords =
  "Comet Roulette Row Parade Harbor Orchard Tide Figs Lantern Dragons Gems Cards Crown Pyramid Temple Garden River Mountain Island Castle Palace Market Carnival Circus Train Voyage Treasure Fortune Riches Spins Reels Fruits Cherries Melons Bells Stars Moons Planets Wolves Tigers Lions Bears Foxes Owls Ravens Swans Dolphins Whales Sharks Pirates Vikings Knights Queens Kings Wizards Witches Gnomes Giants Heroes Legends Myths Dreams Wishes Secrets Shadows Flames Waves Storms Winds Clouds Forest Valley Canyon Meadow Lagoon".split(
    " ",
  );

/** A provider's name combines a word of `makers` with one of `houses`. */
export const makers =
  "Brass Quill Harrow Pebble Tandem Orbit Lattice Juniper Mosaic Beacon Sable Thistle".split(" ");
export const houses = "Games Studio Works Labs Play".split(" ");

/**
 * Names of live tables, in the order of the live categories, so that each table gets its own category.
 */
export const tables =
  "Roulette,Blackjack,Baccarat,Poker,Game Show,Dice,Wheel,Speed Roulette,Dragon Tiger,Sic Bo".split(
    ",",
  );
export const languages =
  "English,Deutsch,Español,Italiano,Türkçe,Português,Română,Polski,العربية,Français".split(",");
