/** A browser lets one tab at a time open the database. */
export class DatabaseInUse extends Error {
  override message = 'The database is open in another tab';
}
