// Runs in a page before any other script, and counts the components that React renders. Everything
// rendered without a break, while touches are blocked, is one step.
const steps = [];
window.steps = steps;

let isOver = true;

function add(count) {
  if (count === 0) return;
  if (isOver) {
    steps.push(0);
    // Runs before all other waiting tasks of the page.
    window.scheduler.postTask(endStep, { priority: "user-blocking" });
  }
  isOver = false;
  steps.push((steps.pop() ?? 0) + count);
}

function endStep() {
  isOver = true;
}

// React's tags for function and class components, also within `memo` or `forwardRef`. Leaves out
// contexts, fragments and the like.
const componentTags = [0, 1, 11, 15];
const performedWork = 1;

function count(fiber) {
  const { alternate: before } = fiber;
  const hasRendered = before === null || (fiber.flags & performedWork) !== 0;
  let sum = hasRendered && componentTags.includes(fiber.tag) ? 1 : 0;
  // Same children as in the last render: React has skipped this subtree.
  if (before?.child === fiber.child) return sum;
  for (let { child } = fiber; child; child = child.sibling) sum += count(child);
  return sum;
}

// React reports to this hook of its developer tools, also in release builds.
window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  onCommitFiberRoot: (_, { current }) => add(count(current)),
  onCommitFiberUnmount: () => undefined,
};
