import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';

export { DatabaseInUse } from '../common/DatabaseInUse';

export type Database = Pick<SQLiteDatabase, 'execAsync' | 'runAsync' | 'getFirstAsync' | 'getAllAsync'>;

export const openDatabase = (fileName: string): Promise<Database> => openDatabaseAsync(fileName);
