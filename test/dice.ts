/** The same seed takes the same course. */
export function dice(seed: number) {
  let state = seed;
  const chance = () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
  const oneOf = <Item>(items: readonly Item[]) => items[Math.floor(chance() * items.length)] as Item;
  return { chance, oneOf };
}
