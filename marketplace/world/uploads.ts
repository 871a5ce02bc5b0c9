import { extname } from 'node:path';

export interface StoredFile {
  filename: string;
  type: string;
  content: Buffer;
}

export interface SentFile extends StoredFile {
  /** The name of the form part. */
  field: string;
}

export class Uploads {
  private readonly files = new Map<string, StoredFile>();
  private readonly origin: string;

  constructor(origin: string) {
    this.origin = origin;
  }

  /** Keeps a file under a name of the server's own, and returns the address that serves it. */
  keep(file: StoredFile): string {
    const name = `${this.files.size + 1}${extname(file.filename).replace(/[^.\w]/g, '')}`;
    this.files.set(name, file);
    return `${this.origin}/uploads/${name}`;
  }

  find(name: string): StoredFile | undefined {
    return this.files.get(name);
  }
}
