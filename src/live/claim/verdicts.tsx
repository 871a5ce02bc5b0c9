import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AttendanceReply, ClassDuration, ClassFacts } from '@/classes';
import { NavigationService } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { Button, DetailItem, FormFooter, LinkText, layout, Text } from '@/widgets';
import type { PaidClaimDetails } from './api';
import { PolicyLink } from './PolicyLink';

type Standing = { heading: string; waitsFor?: string; acceptedBy?: string };

const STANDINGS: Record<string, Standing | undefined> = {
  SUBMITTED: {
    heading: 'Claim submitted',
    waitsFor: 'We are waiting for the Student to dispute or accept this claim.',
  },
  STUDENT_DISPUTED: {
    heading: 'Claim Disputed',
    waitsFor: 'Student has raised a dispute on this claim. We are working on resolving it.',
  },
  STUDENT_ACCEPTED: { heading: 'Claim Accepted', acceptedBy: 'Student' },
  ADMIN_ACCEPTED: { heading: 'Claim Accepted', acceptedBy: 'Brivolo Team' },
  AUTO_ACCEPTED: {
    heading: 'Claim Accepted',
    acceptedBy: 'Auto-accepted as there was no action from Student',
  },
  ADMIN_REJECTED: { heading: 'Claim Rejected' },
};

export const claimHeading = (claim: PaidClaimDetails | undefined) =>
  STANDINGS[claim?.claimStatus ?? '']?.heading;

export const minutesText = (minutes: number | undefined) => minutes !== undefined && `${minutes} mins`;

type StatusProps = { claim: PaidClaimDetails; isPaid: boolean; onOk: () => void };

export function ClaimStatus({ claim, isPaid, onOk }: StatusProps) {
  const { waitsFor, acceptedBy } = STANDINGS[claim.claimStatus ?? ''] ?? {};
  return (
    <>
      <ClassFacts
        course={claim.topicName}
        day={claim.classDay}
        times={[claim.startTime, minutesText(claim.classDuration)]}
      />
      <ClassDuration hours={claim.roundedHours} isPaid={isPaid} />
      <DetailItem label="Claim Submitted On">{claim.submitDate}</DetailItem>
      {waitsFor ? (
        <Exclamation color={Theme.ORANGE_COLOR}>
          {waitsFor} Read <PolicyLink /> to understand how such claims are handled.
        </Exclamation>
      ) : null}
      <DetailItem label="Accepted By:">{acceptedBy}</DetailItem>
      {claim.claimStatus === 'ADMIN_REJECTED' ? (
        <DetailItem label="Reason">{claim.rejectReason}</DetailItem>
      ) : null}
      <OkButton onPress={onOk} />
    </>
  );
}

export function ClaimRefusal({ verdict, onOk }: { verdict: AttendanceReply; onOk: () => void }) {
  // Without a student it returns to the page underneath, which keeps the record that it has.
  const viewDetails = () =>
    NavigationService.navigateByName('LiveStudentView', { initialRoute: 'INFO_STUDENT' });
  return (
    <>
      <Exclamation color={Theme.ERROR_TEXT_COLOR}>
        {verdict.claimErrorMessage}{' '}
        {verdict.showInfoTab ? (
          <LinkText inline onPress={viewDetails}>
            View Details
          </LinkText>
        ) : null}
      </Exclamation>
      <OkButton onPress={onOk} />
    </>
  );
}

function Exclamation({ color, children }: { color: string; children: ReactNode }) {
  return (
    <View style={styles.notice}>
      <Icon name="error" size={22} color={color} />
      <Text variant="body" style={layout.fill}>
        {children}
      </Text>
    </View>
  );
}

function OkButton({ onPress }: { onPress: () => void }) {
  return (
    <FormFooter>
      <Button onPress={onPress}>Ok</Button>
    </FormFooter>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    marginTop: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_LARGE,
    borderRadius: 8,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
