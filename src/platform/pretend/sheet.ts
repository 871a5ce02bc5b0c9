import type { ReactNode } from 'react';
import { changePhone, phoneState } from './phoneState';

/** A screen that is not the app's own: the crop frame, the gateway's checkout, the meeting room. */
type Sheet<Answer extends string = string> = {
  title: string;
  lines?: string[];
  body?: ReactNode;
  /** The labels of its buttons, the main one first. */
  answers: Answer[];
  /** The answer that Back gives, and that a newer sheet gives this one. */
  onBack: NoInfer<Answer>;
};

export type OpenSheet = Sheet & { answer(label: string): void };

export function askOnSheet<Answer extends string>(sheet: Sheet<Answer>): Promise<Answer> {
  const covered = phoneState().sheet;
  covered?.answer(covered.onBack);
  return new Promise((resolve) => {
    const answer = (label: string) => {
      changePhone({ sheet: undefined });
      resolve(label as Answer);
    };
    changePhone({ sheet: { ...sheet, answer } });
  });
}
