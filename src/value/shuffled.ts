/** A copy in random order; every order is equally likely. */
export function shuffled<T>(items: readonly T[]): readonly T[] {
  const order = items.map((item) => ({ item, place: Math.random() }));
  return order.sort((a, b) => a.place - b.place).map(({ item }) => item);
}
