/** Stops a build for a reason that its text says in full, such as a wrong cell of a table. */
export class BuildFault extends Error {}

/** What the system says to a folder without rights, and on a full disk. */
const refusals: unknown[] = ['EACCES', 'EPERM', 'EROFS', 'ENOSPC'];

/** Ends the program with the fault's text alone. An error in the code keeps the place that it comes from. */
export function endBuild(error: unknown): never {
  const { code, message } = error as NodeJS.ErrnoException;
  if (!(error instanceof BuildFault || refusals.includes(code))) throw error;
  console.error(message);
  process.exit(1);
}
