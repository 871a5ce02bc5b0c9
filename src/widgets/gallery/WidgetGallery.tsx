import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon, Theme } from '@/theme';
import { AppModal, TextBolder, Touchable } from '..';
import { TopBar } from '../frames/TopBar';
import { type Section, sections } from './sections';

const TITLE = 'Widget gallery';

/** Every widget in every state, so that people reuse what they can see. */
export function WidgetGallery({ onClose }: { onClose: () => void }) {
  const [open, setOpen] = useState<Section>();
  const back = open ? () => setOpen(undefined) : onClose;
  return (
    <AppModal visible placement="full" scrolls={false} label={TITLE} onClose={back}>
      <TopBar title={open?.title ?? TITLE} onBack={open && back} onClose={open ? undefined : onClose} />
      <ScrollView
        key={open?.title}
        testID="gallery"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={open && styles.samples}
      >
        {open ? (
          <open.Samples />
        ) : (
          sections.map((section) => (
            <Touchable
              key={section.title}
              feedback="highlight"
              onPress={() => setOpen(section)}
              style={styles.row}
            >
              <TextBolder variant="subtitle" style={styles.title}>
                {section.title}
              </TextBolder>
              <Icon name="chevron-right" color={Theme.LIGHT_TXT_COLOR} />
            </Touchable>
          ))
        )}
      </ScrollView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  samples: { gap: 24, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  title: { flex: 1 },
});
