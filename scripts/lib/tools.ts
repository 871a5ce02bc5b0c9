import { type ChildProcess, type StdioOptions, spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

export const ROOT = join(__dirname, '../..');

const ENTRY_FILES = { expo: 'expo/bin/cli', playwright: '@playwright/test/cli.js' };
type Tool = keyof typeof ENTRY_FILES;

interface ToolOptions {
  stdio?: StdioOptions;
  env?: Record<string, string | undefined>;
}

const running = new Set<ChildProcess>();
process.on('exit', () => {
  for (const child of running) child.kill();
});

/** Starts the tool itself and not `npx`, which would leave it running when it is stopped. */
export function startTool(tool: Tool, toolArguments: string[], options: ToolOptions = {}) {
  const child = spawn(process.execPath, [join(ROOT, 'node_modules', ENTRY_FILES[tool]), ...toolArguments], {
    cwd: ROOT,
    stdio: 'inherit',
    ...options,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...options.env },
  });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

/** Runs Expo to its end, and shows what it printed only when it fails. */
export async function runExpo(expoArguments: string[]) {
  const child = startTool('expo', expoArguments, { stdio: 'pipe', env: { CI: '1' } });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (chunk) => output.push(chunk));
  const [status] = await once(child, 'close');
  if (status !== 0) throw new Error(`${Buffer.concat(output)}\nexpo ${expoArguments.join(' ')} failed`);
}

export async function succeeds(child: ChildProcess): Promise<boolean> {
  const [status] = await once(child, 'exit');
  return status === 0;
}
