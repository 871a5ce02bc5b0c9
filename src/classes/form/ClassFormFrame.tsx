import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackStep } from '@/services/navigation/screenHooks';
import { layout } from '@/widgets';
import { AddNewStudentForm } from '../add-student/AddNewStudentForm';
import type { InvitedStudent } from '../records';

type Props = { invite: (student: InvitedStudent) => void; children: (addStudent: () => void) => ReactNode };

/** Lets the form for a new student take the screen. The class form waits unseen, with all that it holds. */
export function ClassFormFrame({ invite, children }: Props) {
  const [isAdding, setAdding] = useState(false);
  useBackStep(isAdding && (() => setAdding(false)));
  return (
    <>
      <View style={[layout.screen, isAdding && styles.unseen]}>{children(() => setAdding(true))}</View>
      {isAdding ? <AddNewStudentForm addAttendee={invite} hideStudentBlock={() => setAdding(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({ unseen: { display: 'none' } });
