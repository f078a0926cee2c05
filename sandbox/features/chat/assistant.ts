/*
 * Turns current games into betting suggestions and writes them into the script text that the
 * quillan chat includes. `findBets` takes up to two coming games of sport 1 and ends with a fixed,
 * closed bet. The list is serialised when `assistantScript` runs, so its prices and ids are those
 * of that moment. In the page, a click on a card's button sends its three ids in a
 * `quillan:on-message` event.
 */
import type { World } from "../../World";

/**
 * The bets that the assistant suggests, with current prices. The outcome of the last one no longer
 * exists.
 */
function findBets(world: World) {
  const games = [...world.sport.games].filter(({ sport, isComing }) => sport.id === 1 && isComing);
  const found = games.slice(0, 2).map((game, index) => {
    // The first game offers its first over/under outcome, the second its first outcome in "P1XP2",
    // which the card words as a win of the home team.
    const { item, events } = game.market(index === 0 ? "OverUnder" : "P1XP2");
    // A market can be without events. The card then still appears, with the price "0.00" and the
    // event id 0.
    const [event] = events;
    const [home, away] = game.teams.map(({ name }) => name);
    return {
      bet: index === 0 ? `Over ${item.fields.base} goals` : `${home} to win`,
      game: `${home} – ${away}`,
      price: Number(event?.fields.price ?? 0).toFixed(2),
      data: { event_id: event?.id ?? 0, game_id: game.item.id, market_id: item.id },
    };
  });
  const closed = { event_id: 999_999_999, game_id: 999_999_998, market_id: 999_999_997 };
  return [
    ...found,
    { bet: "A late goal", game: "Dunmere Town – Port Hallow", price: "4.20", data: closed },
  ];
}

/** Script of the betting assistant, which becomes a part of a support chat's script. */
export const assistantScript = (world: World) => `
const assistant = {
  title: "Betting assistant",
  note: "A program. It can be wrong.",
  field: "Ask something",
  answer(say) {
    say("Two games stand out. Both teams scored in most of their last ten.");
    for (const { bet, game, price, data } of ${JSON.stringify(findBets(world))}) {
      const card = say("");
      card.className = "card";
      const write = (tag, textContent) => card.append(Object.assign(document.createElement(tag), { textContent }));
      write("b", price);
      write("span", bet);
      write("small", game);
      const button = Object.assign(document.createElement("button"), { textContent: "Add to the betslip" });
      button.onclick = () => {
        const content = JSON.stringify({ action: "betslip", data });
        dispatchEvent(new CustomEvent("quillan:on-message", { detail: { content } }));
        Object.assign(button, { textContent: "✓ In your betslip", disabled: true });
      };
      card.append(button);
      card.scrollIntoView();
    }
  },
};`;
