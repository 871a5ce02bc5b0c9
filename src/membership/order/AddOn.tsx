import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { BulletList, Divider, IconButton, LinkText, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { RemoveLink } from '../shared/RemoveLink';
import type { OrderSummary } from './api';

type Props = { summary: OrderSummary; isIncluded: boolean; onRemovedChange: (isRemoved: boolean) => void };

const HELP = [
  'Rewrite your Profile Description to attract more students',
  'Help you upload a good Profile Pic',
  'Suggest other improvements such as Intro Video, Student Reviews, Class videos, Class photos etc.',
];

/** Paid help with the profile page, which is in the order until it is removed. */
export function AddOn({ summary, isIncluded, onRemovedChange }: Props) {
  const [dialog, setDialog] = useState<'information' | 'removal'>();
  const { amount, displayAmount } = summary.profileImprovementsDetails ?? {};
  const close = () => setDialog(undefined);

  function remove() {
    onRemovedChange(true);
    close();
  }

  return (
    <View>
      <Divider style={styles.divider} />
      <TextBolder role="heading" variant="body">
        Optional Add-on
      </TextBolder>
      <View style={styles.row}>
        <Text variant="body" tone="muted" style={layout.shrink}>
          Enrich Your Brivolo Profile Page
        </Text>
        <IconButton icon="help" label="About the add-on" size={18} onPress={() => setDialog('information')} />
        <View style={styles.price}>
          {isIncluded ? (
            <>
              {displayAmount === undefined ? null : (
                <Text variant="note" tone="error" style={styles.struck}>{`₹${displayAmount}`}</Text>
              )}
              <Text variant="body">{`₹${amount}`}</Text>
            </>
          ) : (
            <LinkText onPress={() => onRemovedChange(false)} style={styles.add}>
              Add
            </LinkText>
          )}
        </View>
      </View>
      {isIncluded ? <RemoveLink label="Remove" onPress={() => setDialog('removal')} /> : null}

      <PopupCard
        visible={dialog === 'information'}
        label="About the add-on"
        onClose={close}
        closeIcon
        buttons={[{ label: 'Ok, Got it!', onPress: close }]}
      >
        <WhatItGives lead="Get one-time help to" />
      </PopupCard>
      <PopupCard
        visible={dialog === 'removal'}
        label="Remove the add-on"
        onClose={close}
        closeIcon
        buttons={[{ label: 'Yes, Remove', onPress: remove }]}
        footer={
          <LinkText onPress={close} style={layout.centred}>
            Cancel
          </LinkText>
        }
      >
        <WhatItGives lead="Loose the one-time help to" ending="?" />
      </PopupCard>
    </View>
  );
}

function WhatItGives({ lead, ending }: { lead: string; ending?: string }) {
  return (
    <View style={styles.explanation}>
      <Text variant="body" tone="muted" style={layout.centred}>
        {lead}
      </Text>
      <Text role="heading" variant="headline" style={layout.centred}>
        Enrich your <TextBolder variant="headline">Brivolo</TextBolder> Profile Page{ending}
      </Text>
      <TextBolder variant="body">Our qualified team will call you to</TextBolder>
      <BulletList lines={HELP} tone="muted" />
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { marginBottom: Theme.SPACE_LARGE },
  row: { flexDirection: 'row', alignItems: 'center' },
  price: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  add: { textAlign: 'right' },
  struck: { textDecorationLine: 'line-through' },
  explanation: { gap: Theme.SPACE_MEDIUM },
});
