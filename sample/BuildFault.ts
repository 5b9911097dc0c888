/** Stops a build for a reason that its text says in full, such as a wrong cell of a table. */
export class BuildFault extends Error {}

/** Ends the program with that text alone. Any other error keeps the place that it comes from. */
export function endBuild(error: unknown): never {
  if (!(error instanceof BuildFault)) throw error;
  console.error(error.message);
  process.exit(1);
}
