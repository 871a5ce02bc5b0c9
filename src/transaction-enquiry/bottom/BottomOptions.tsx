import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { contactPrice, type EnquiryRecords } from '@/enquiry-detail';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Shadows, Theme } from '@/theme';
import { IconButton, LinkText, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { awaitsContact } from '../next-step/nextSteps';
import type { Contacting } from '../page/useContacting';
import type { NextEnquiry } from '../page/useNextEnquiry';
import type { ComposerMode } from '../page/useOpenComposer';
import type { TransactionEnquiryParams } from '../routes';
import { coinsText, contactButtonOf, oneClickLinkOf, owesProfileSteps } from './bottomRules';
import { IgnoreChargeNotice } from './pageNotices';

type Props = EnquiryRecords & {
  params: TransactionEnquiryParams;
  coinsToIgnore: number | undefined;
  contacting: Contacting;
  next: NextEnquiry;
  reload: () => unknown;
};

/** The foot of the page in the new-enquiry flow: contact this student, or go on to the next. */
export function BottomOptions(props: Props) {
  const { params, detail, contacting, next, reload } = props;
  if (contacting.isAnswered) return <NextBar onPress={next.viewNext} />;

  function contact(mode?: ComposerMode) {
    if (!owesProfileSteps(detail)) return contacting.handleApplyOrContact(mode);
    navigate('CompleteSteps', { enquiryId: params.enquiryId, updateStateOnBack: () => reload() });
  }

  const link = oneClickLinkOf(props);
  return (
    <>
      {link ? (
        <View style={styles.link}>
          <LinkText
            disabled={contacting.isSending || contacting.isContacting}
            onPress={() => contact(link === 'setUpOneClick' ? 'oneClick' : 'message')}
          >
            {link === 'setUpOneClick' ? 'One-Click Contact' : 'Contact with a message'}
          </LinkText>
        </View>
      ) : null}
      {params.type && awaitsContact(props) ? <ActionBar {...props} onContact={() => contact()} /> : null}
      {params.type && !awaitsContact(props) ? <NextBar onPress={next.viewNext} /> : null}
    </>
  );
}

function NextBar({ onPress }: { onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={[styles.bar, styles.nextBar]}>
      <TextBolder variant="subtitle">Next Enquiry</TextBolder>
      <Icon name="arrow-right" size={22} color={Theme.DARK_TXT_COLOR} />
    </Touchable>
  );
}

function ActionBar(props: Props & { onContact: () => void }) {
  const { params, detail, contacting, onContact } = props;
  const coins = contactPrice(detail);
  const price = params.type === 'FREE_ENQUIRY' ? 'Free' : coins === undefined ? undefined : `${coins} Coins`;
  const isBusy = contacting.isSending || contacting.isContacting;
  const button = contactButtonOf(props);
  return (
    <View role="toolbar" aria-label="Next step" style={styles.bar}>
      <IgnoreControl {...props} disabled={isBusy} />
      {button === 'oneClick' ? (
        <ContactButton
          spendsCoins
          label="One-Click Contact"
          price={price}
          isBusy={isBusy}
          onPress={contacting.sendWithOneClick}
        />
      ) : null}
      {button === 'contact' ? (
        <ContactButton
          spendsCoins={contacting.spendsCoins}
          label="Contact"
          price={detail.isUserPartOfRolloutTest ? undefined : price}
          isBusy={isBusy}
          onPress={onContact}
        />
      ) : null}
    </View>
  );
}

function IgnoreControl({
  params: { type },
  header,
  detail,
  coinsToIgnore,
  next,
  disabled,
}: Props & { disabled: boolean }) {
  const [isChargeShown, setChargeShown] = useState(false);
  const isIgnored = type === 'IGNORED';
  const showsCost = !isIgnored && !detail.isUserPartOfRolloutTest;
  const charge = showsCost && type !== 'FREE_ENQUIRY' ? coinsToIgnore : undefined;
  return (
    <View style={styles.ignore}>
      <Touchable
        disabled={disabled}
        onPress={() => (isIgnored ? next.viewNext() : next.ignoreAndViewNext(header.name))}
        style={styles.ignoreButton}
      >
        <TextBolder variant="body" style={[styles.ignoreLabel, disabled && styles.faint]}>
          {isIgnored ? 'View Next' : 'Ignore and View Next'}
        </TextBolder>
        {showsCost && type === 'FREE_ENQUIRY' ? (
          <Text variant="caption" tone="muted" style={styles.cost}>
            Free
          </Text>
        ) : null}
        {charge === undefined ? null : (
          <Text variant="caption" tone="muted" style={styles.cost}>
            {coinsText(charge)}
          </Text>
        )}
      </Touchable>
      {charge === undefined ? null : (
        <>
          <IconButton icon="help" label="About this charge" size={18} onPress={() => setChargeShown(true)} />
          <IgnoreChargeNotice visible={isChargeShown} coins={charge} onClose={() => setChargeShown(false)} />
        </>
      )}
    </View>
  );
}

type ContactButtonProps = {
  spendsCoins: boolean;
  label: string;
  price?: string;
  isBusy: boolean;
  onPress: () => void;
};

function ContactButton({ label, price, isBusy, ...press }: ContactButtonProps) {
  return (
    <Touchable {...press} disabled={isBusy} aria-busy={isBusy} style={styles.contact}>
      <View style={isBusy && styles.unseen}>
        <TextBolder variant={price ? 'body' : 'title'} style={styles.contactLabel}>
          {label}
        </TextBolder>
        {price ? (
          <Text variant="caption" tone="muted" style={[styles.cost, styles.contactLabel]}>
            {price}
          </Text>
        ) : null}
      </View>
      {isBusy ? <Spinner color={Theme.WHITE_COLOR} style={StyleSheet.absoluteFill} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignItems: 'flex-end',
    paddingHorizontal: Theme.SPACE_XLARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  bar: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.SPACE_SMALL,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  nextBar: { minHeight: 65, justifyContent: 'flex-end', gap: Theme.SPACE_MEDIUM },
  ignore: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  ignoreButton: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  ignoreLabel: { lineHeight: 18 },
  faint: { color: Theme.LIGHT_TXT_COLOR },
  cost: { lineHeight: 16 },
  contact: {
    minWidth: 120,
    maxWidth: '55%',
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderRadius: 5,
    backgroundColor: Theme.BUTTON_COLOR,
    boxShadow: Shadows.card,
  },
  contactLabel: { color: Theme.WHITE_COLOR, textAlign: 'center' },
  unseen: { opacity: 0 },
});
