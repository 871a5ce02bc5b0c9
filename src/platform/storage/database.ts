import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';

export type Database = Pick<SQLiteDatabase, 'execAsync' | 'runAsync' | 'getFirstAsync' | 'getAllAsync'>;

export const isDatabaseBuiltIn: boolean = true;

export const openDatabase = (fileName: string): Promise<Database> => openDatabaseAsync(fileName);
