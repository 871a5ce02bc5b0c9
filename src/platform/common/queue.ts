/** Each piece of work given to one queue starts when the one before has ended, however that went. */
export function createQueue() {
  let lastTurn: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(() => undefined);
    return turn;
  };
}
