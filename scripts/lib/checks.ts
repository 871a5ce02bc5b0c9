import { spawn } from 'node:child_process';
import { succeeds } from './tools';

/** Runs every command, also after one has failed, so that one run shows all that is wrong. */
export async function runChecks(commands: Record<string, string>) {
  const failed: string[] = [];
  const summary: string[] = [];
  for (const [check, command] of Object.entries(commands)) {
    const startedAt = performance.now();
    const hasPassed = await succeeds(spawn(command, { stdio: 'inherit', shell: true }));
    const seconds = Math.round((performance.now() - startedAt) / 1000);
    summary.push(`${hasPassed ? 'passed' : 'FAILED'}  ${check.padEnd(18)}${seconds} s`);
    if (!hasPassed) failed.push(check);
  }
  console.log(`\n${summary.join('\n')}`);
  if (failed.length > 0) throw new Error(`Failed: ${failed.join(', ')}`);
}
