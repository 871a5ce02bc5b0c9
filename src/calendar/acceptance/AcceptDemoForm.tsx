import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accountText } from '@/services/dates/accountClock';
import { Icon, Palette, Theme } from '@/theme';
import {
  Button,
  CheckBox,
  Divider,
  FormFooter,
  FormPage,
  InfoPopover,
  PersonAvatar,
  Text,
  TextBolder,
} from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import type { AcceptDemoDetails } from './api';
import { DemoMoved } from './DemoMoved';

type Props = {
  details: AcceptDemoDetails;
  /** The student has chosen another time since the page was opened. */
  isMoved: boolean;
  isAccepting: boolean;
  onAccept: (turnOffTrainingMode: boolean) => void;
};

export function AcceptDemoForm({ details, isMoved, isAccepting, onAccept }: Props) {
  const [willAttend, setWillAttend] = useState(false);
  const [knowsPenalty, setKnowsPenalty] = useState(false);
  const [leavesTraining, setLeavesTraining] = useState(false);

  return (
    <FormPage>
      <DemoFacts {...details} />
      {isMoved ? <DemoMoved /> : null}
      <Divider />
      <CheckBox onPress={setWillAttend}>
        I will be available to conduct the demo class at the scheduled time.
      </CheckBox>
      <CheckBox onPress={setKnowsPenalty}>
        If I accept the demo and didn't join the class, my account will be suspended for 7 days.
      </CheckBox>
      {details.showAutoAcceptMessage ? (
        <View style={styles.row}>
          <View style={styles.grows}>
            <CheckBox onPress={setLeavesTraining}>
              Move my account out of the Training Mode and Auto accept all Demo classes in the future
            </CheckBox>
          </View>
          <InfoPopover
            label="About leaving the Training Mode"
            text="Since you have attended the required number of demos, you can now remove Training Mode from your account. Once Training Mode is removed, all future Demo classes will be auto accepted."
          />
        </View>
      ) : null}
      <FormFooter>
        <Button
          disabled={!willAttend || !knowsPenalty}
          isSubmitting={isAccepting}
          onPress={() => onAccept(leavesTraining)}
        >
          I Accept
        </Button>
      </FormFooter>
    </FormPage>
  );
}

function DemoFacts({ name, categoryName, classLocPref, location, demoTime }: AcceptDemoDetails) {
  return (
    <View style={styles.facts}>
      <PersonAvatar name={name} imageUrl={Palette.demoStudent} size={50} />
      <View style={styles.grows}>
        <TextBolder variant="subtitle">{name}</TextBolder>
        <Text variant="body">{categoryName}</Text>
        <ClassLocationLine code={classLocPref} />
        {location ? (
          <Text variant="body" tone="muted">
            {location}
          </Text>
        ) : null}
        <View style={styles.time}>
          <View style={styles.clock}>
            <Icon name="clock" size={16} color={Theme.MEDIUM_TXT_COLOR} />
          </View>
          <TextBolder variant="body" style={styles.grows}>
            Scheduled on {accountText(demoTime, 'ddd, Do [at] MMM hh:mma')}
          </TextBolder>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: Theme.SPACE_LARGE },
  row: { flexDirection: 'row', alignItems: 'center' },
  grows: { flex: 1 },
  time: { flexDirection: 'row', gap: Theme.SPACE_SMALL, marginTop: Theme.SPACE_SMALL },
  clock: { height: 22, justifyContent: 'center' },
});
