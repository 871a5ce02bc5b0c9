import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { EnquiryRecords } from '@/enquiry-detail';
import { openUrl } from '@/services/links/InAppBrowser';
import { Pictures, Shadows, Theme } from '@/theme';
import { Button, LinkText, layout, SectionCard, Text, TextBolder, Touchable } from '@/widgets';
import { isInContact } from '../next-step/nextSteps';
import { EnquirySections } from './EnquirySections';
import { NotesTab } from './NotesTab';
import type { Notes } from './useNotes';

type Props = EnquiryRecords & { nextStep: ReactNode; notes: Notes; newEquiryPage?: boolean };

const TABS = ['Notes', 'Enquiry Details'] as const;
type Tab = (typeof TABS)[number];

/** Under the header card: the next step, then the details and, once in contact, the notes. */
export function TransactionEnquiryDetailBody({ nextStep, notes, ...sections }: Props) {
  const { header, detail } = sections;
  const [tab, setTab] = useState<Tab>('Enquiry Details');
  const hasNotes = isInContact(header) || detail.buttonType === 'SCHEDULE_DEMO';
  return (
    <>
      {nextStep || detail.showAutoAppliedTag ? (
        <SectionCard style={styles.card}>
          {nextStep}
          {detail.showAutoAppliedTag ? <AutoResponseTip /> : null}
        </SectionCard>
      ) : null}
      <SectionCard style={styles.card}>
        {hasNotes ? <Tabs open={tab} onOpen={setTab} /> : null}
        {hasNotes && tab === 'Notes' ? <NotesTab notes={notes} /> : <EnquirySections {...sections} />}
        {notes.isNotesChanged ? (
          <Button onPress={notes.save} isSubmitting={notes.isSaving} containerStyle={styles.save}>
            Save
          </Button>
        ) : null}
      </SectionCard>
    </>
  );
}

function Tabs({ open, onOpen }: { open: Tab; onOpen: (tab: Tab) => void }) {
  return (
    <View role="tablist" style={styles.tabs}>
      {TABS.map((tab) => (
        <Touchable
          key={tab}
          role="tab"
          aria-selected={tab === open}
          onPress={() => onOpen(tab)}
          style={[styles.tab, tab === open && styles.openTab]}
        >
          <TextBolder variant="body" style={[layout.centred, tab !== open && styles.closedTabLabel]}>
            {tab}
          </TextBolder>
        </Touchable>
      ))}
    </View>
  );
}

function AutoResponseTip() {
  return (
    <View style={styles.tip}>
      <Image source={Pictures.tip_of_day} resizeMode="contain" style={styles.bulb} />
      <Text variant="note" style={styles.tipText}>
        {'Save 20% coins with Auto-Response. '}
        <LinkText inline onPress={() => openUrl('/newProvider/enquiryResponsePreference')}>
          Learn More
        </LinkText>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Theme.SPACE_XLARGE },
  tabs: { flexDirection: 'row', padding: 3, borderRadius: 10, backgroundColor: Theme.LIGHT_GREY_COLOR },
  tab: { flex: 1, minHeight: 44, justifyContent: 'center', borderRadius: 8 },
  openTab: { backgroundColor: Theme.WHITE_COLOR, boxShadow: Shadows.card },
  closedTabLabel: { color: Theme.MEDIUM_TXT_COLOR },
  save: { minWidth: '25%', alignSelf: 'flex-end' },
  tip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Theme.SPACE_MEDIUM },
  bulb: { width: 22, height: 22 },
  tipText: { flexShrink: 1, lineHeight: 22 },
});
