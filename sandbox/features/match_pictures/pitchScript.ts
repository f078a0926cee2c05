/** `drawPitch(place, teams)` animates a pitch from above: the ball, and the team that has it. */
export const pitchScript = `
function drawPitch(place, teams) {
  const stripes = [...Array(8).keys()].map((index) =>
    '<rect x="' + index * 48.75 + '" width="48.75" height="231" fill="' + (index % 2 ? "#174b3a" : "#1d5a46") + '"/>');
  place.innerHTML = '<svg viewBox="0 0 390 231" width="100%" height="100%" preserveAspectRatio="xMidYMid slice" style="display: block">'
    + stripes.join("")
    + '<path id="side" fill="#fff" opacity="0.1"/>'
    + '<g fill="none" stroke="#fff" stroke-opacity="0.7" stroke-width="1.5">'
    + '<path d="M17 21h356v189H17zM195 21v189M17 69h50v93H17M17 94h19v43H17M373 69h-50v93h50M373 94h-19v43h19"/><circle cx="195" cy="115" r="29"/></g>'
    + '<path id="way" fill="none" stroke="#fff" stroke-width="2" stroke-dasharray="3 4" stroke-linecap="round"/>'
    + '<circle id="ball" r="6" fill="#fff"/>'
    + '<rect x="115" y="156" width="160" height="45" rx="5" fill="#0b0715" opacity="0.85"/>'
    + '<g fill="#fff" text-anchor="middle" font-family="system-ui, sans-serif"><text id="what" x="195" y="175" font-size="14" font-weight="600"/><text id="who" x="195" y="192" font-size="12"/></g></svg>';
  const part = (id) => place.querySelector("#" + id);
  const moves = [
    ["On the attack", 0, [[133, 137], [203, 78], [271, 60], [311, 100]]],
    ["Ball safe", 1, [[250, 150], [300, 120], [270, 80]]],
    ["On the attack", 1, [[240, 90], [170, 60], [100, 80], [70, 120]]],
    ["Takes a throw-in", 0, [[150, 24], [180, 70]]],
  ];
  let turn = 0;
  function show() {
    const [what, team, way] = moves[turn++ % moves.length];
    const [x, y] = way.at(-1);
    part("way").setAttribute("d", "M" + way.join("L"));
    part("ball").setAttribute("cx", x);
    part("ball").setAttribute("cy", y);
    part("side").setAttribute("d", team ? "M0 0h172v231H0z" : "M218 0h172v231H218z");
    part("what").textContent = what;
    part("who").textContent = teams[team] || "";
  }
  show();
  if (!matchMedia("(prefers-reduced-motion: reduce)").matches) setInterval(show, 4000);
}`;
