/** What the Meizu game centre puts on the page. */
interface Request {
  success(answer: { token: string; uid: string }): void;
  fail(answer: { code: number }): void;
}

interface Host {
  mz?: { getToken(request: Request & { complete(): void }): void };
  MzGame?: new () => { onGameExit(): void };
}

/** The host's services; nothing outside the game centre. */
export function hostOf(place: object) {
  const { mz, MzGame } = place as Host;
  if (!mz) return undefined;
  return {
    getToken: (request: Request) => mz.getToken({ ...request, complete() {} }),
    exit: () => MzGame && new MzGame().onGameExit(),
  };
}
