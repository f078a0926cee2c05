// Runs in a page before anything else, and counts the components that React draws. What is drawn in one
// go, while no finger is answered, is one step.
const steps = [];
window.steps = steps;

let isOver = true;

function add(count) {
  if (count === 0) return;
  if (isOver) {
    steps.push(0);
    // Before anything else that the page has to do.
    window.scheduler.postTask(endStep, { priority: "user-blocking" });
  }
  isOver = false;
  steps.push((steps.pop() ?? 0) + count);
}

function endStep() {
  isOver = true;
}

// Functions and classes, with and without a wrapper; not what only passes something on.
const componentTags = [0, 1, 11, 15];
const hasDrawn = 1;

function count(fiber) {
  const { alternate: before } = fiber;
  const isDrawn = before === null || (fiber.flags & hasDrawn) !== 0;
  let sum = isDrawn && componentTags.includes(fiber.tag) ? 1 : 0;
  // The very same children as before: nothing in there was drawn.
  if (before?.child === fiber.child) return sum;
  for (let { child } = fiber; child; child = child.sibling) sum += count(child);
  return sum;
}

// Where React looks for its developers' tools, in releases, too.
window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  onCommitFiberRoot: (_, { current }) => add(count(current)),
  onCommitFiberUnmount: () => undefined,
};
