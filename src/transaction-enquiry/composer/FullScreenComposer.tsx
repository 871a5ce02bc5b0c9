import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CoinBidSlider, InsertStudentName, RefusalText } from '@/enquiry-detail';
import { SafetyCard } from '@/messaging';
import { Theme } from '@/theme';
import { CheckBox, IconButton, layout, Switch, Text, TextBolder } from '@/widgets';
import { WhatAndWhere } from '../header/WhatAndWhere';
import { OneClickExplanation, PayingStudentTips } from './composerNotices';
import { MessageRow } from './MessageRow';
import type { Composer, ComposerProps } from './useComposer';

const ONE_CLICK_AS_DEFAULT = 'Make One Click Contact as the Default option';

/** The message stays at the bottom, above the keyboard; all else scrolls. */
export function FullScreenComposer(props: ComposerProps & { composer: Composer }) {
  const { enquiryId, mode, contacting, composer } = props;
  const student = mode === 'oneClick' ? undefined : props.header.name;
  const scroll = useRef<ScrollView>(null);
  // The bid goes with the message, so the keyboard must not push it out of sight.
  const keepBidInSight = () => composer.bid.isOffered && scroll.current?.scrollToEnd({ animated: false });
  return (
    <>
      <View style={styles.top}>
        <TextBolder role={student ? 'heading' : undefined} variant="title" style={layout.fill}>
          {student}
        </TextBolder>
        <IconButton icon="close" label="Close" onPress={contacting.closeComposer} />
      </View>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        onLayout={keepBidInSight}
        contentContainerStyle={styles.content}
      >
        {mode === 'oneClick' ? <OneClickChoices {...props} /> : <MessageChoices {...props} />}
        <CoinBidSlider bid={composer.bid} />
      </ScrollView>
      <View style={layout.foot}>
        <RefusalText {...contacting.refusal} />
        <MessageRow enquiryId={enquiryId} composer={composer} isSending={contacting.isSending} />
      </View>
    </>
  );
}

function MessageChoices({ header, contacting, composer }: ComposerProps & { composer: Composer }) {
  return (
    <>
      <View style={styles.student}>
        <WhatAndWhere header={header} />
      </View>
      {header.showGetPaymentFromStudentsCopy ? (
        <PayingStudentTips onLeave={contacting.closeComposer} />
      ) : (
        <SafetyCard variant="enquiry" />
      )}
      <View style={styles.choices}>
        {header.userPartOfOneClick && header.userActivatedOneClick === false ? (
          <View style={styles.row}>
            <Text variant="body" style={layout.fill}>
              {ONE_CLICK_AS_DEFAULT}
            </Text>
            <Switch
              label={ONE_CLICK_AS_DEFAULT}
              value={composer.makesOneClickDefault}
              onValueChange={composer.setMakesOneClickDefault}
            />
          </View>
        ) : null}
        <View style={[styles.row, styles.wrapping]}>
          <InsertStudentName onPress={composer.addStudentName} />
          <CheckBox checked={composer.savesMessage} onPress={composer.setSavesMessage}>
            Save this message
          </CheckBox>
        </View>
      </View>
    </>
  );
}

function OneClickChoices({ composer }: { composer: Composer }) {
  return (
    <>
      <OneClickExplanation />
      <View style={styles.choices}>
        <CheckBox checked={composer.savesMessage} onPress={composer.setSavesMessage}>
          Save this message for future one click responses and Enable one-click response for similar future
          inquiries
        </CheckBox>
        <InsertStudentName onPress={composer.addStudentName} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: Theme.SPACE_SMALL,
    paddingLeft: Theme.SPACE_XLARGE,
    paddingBottom: 0,
  },
  content: { flexGrow: 1, paddingHorizontal: Theme.SPACE_XLARGE },
  student: { marginBottom: Theme.SPACE_LARGE },
  choices: { marginTop: 'auto', paddingTop: Theme.SPACE_MEDIUM },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Theme.SPACE_LARGE,
  },
  wrapping: { flexWrap: 'wrap' },
});
