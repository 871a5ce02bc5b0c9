import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Theme } from '@/theme';
import { layout, OptionsMenu, Pill, SectionCard, Text, TextBolder, Touchable } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import type { EnquiryHeader, EnquiryHeaderReply } from '../records/EnquiryHeader';
import { EnquiryStar } from './EnquiryStar';
import { HeaderLink, LastMessageBubble, PhoneLine, PrimeRow, ResponseCountLink } from './headerParts';
import {
  contactRowOf,
  type HeaderMode,
  phoneValidator,
  pillOf,
  statusLineOf,
  VIRTUAL_CALL,
} from './headerRules';
import { useStudentContact } from './useStudentContact';

type Props = {
  reply: EnquiryHeaderReply;
  enquiryType: HeaderMode;
  isArchived?: boolean;
  /** The three dots at the right of the name. */
  menu?: ReactNode;
  reportIssue: () => void;
  goToMessageScreen?: () => void;
  /** True asks for a payment, false for a masked number. */
  repaymentPressed?: (isRepayment: boolean) => void;
};

/** Who the student is, what they ask for, and the ways to reach them. */
export function EnquiryHeaderCard({ reply, enquiryType: mode, isArchived, menu, ...host }: Props) {
  const header = reply.data;
  const contact = useStudentContact(reply);
  const pill = pillOf(header, mode);
  const isHired = mode === 'HIRED';
  const category = isHired ? header.category : header.categoryName;
  const isCallable = phoneValidator(header.phoneNumber);
  const showsPhone =
    header.phoneNumber !== VIRTUAL_CALL &&
    (header.isCallsAllowed === false || isHired || !header.isBrivoloLive);
  const row = contactRowOf(header, mode);
  const star = isHired || isArchived ? null : <EnquiryStar header={header} />;

  return (
    <SectionCard>
      <View style={styles.nameRow}>
        <View style={styles.nameAndPill}>
          <TextBolder role="heading" variant="headline" style={layout.shrink}>
            {header.name}
          </TextBolder>
          {pill ? <Pill {...pill} /> : null}
        </View>
        {menu ? <View style={styles.corner}>{menu}</View> : null}
      </View>
      {header.isPrimeNeed ? <PrimeRow /> : null}
      {category ? (
        <TextBolder variant="lead" style={styles.category}>
          {category}
        </TextBolder>
      ) : null}
      <ClassLocationLine code={header.classLocPref} style={styles.place} />
      <View style={styles.facts}>
        <View style={layout.fill}>
          {header.location ? <Text style={styles.location}>{header.location}</Text> : null}
          <StatusLine header={header} mode={mode} onReport={host.reportIssue} />
          {showsPhone ? (
            <PhoneLine header={header} onCall={isHired && isCallable ? contact.call : undefined} />
          ) : null}
        </View>
        {row || isCallable ? null : <View style={styles.corner}>{star}</View>}
      </View>

      {row === 'callAndWhatsApp' ? (
        <ContactRow star={star}>
          <ContactButton
            icon="phone-filled"
            color={Theme.SECONDARY_COLOR}
            label="Call"
            onPress={contact.call}
          />
          <ContactButton
            icon="whatsapp"
            color={Theme.WHATS_APP_COLOR}
            label="WhatsApp"
            onPress={contact.openWhatsApp}
          />
        </ContactRow>
      ) : null}
      {row === 'callAndPayment' && host.repaymentPressed ? (
        <ContactRow star={star}>
          {header.internationalCall ? null : (
            <ContactButton
              icon="phone-filled"
              color={Theme.PRIMARY_COLOR}
              label="Call"
              onPress={() => host.repaymentPressed?.(false)}
            />
          )}
          <ContactButton
            icon="rupee"
            color={Theme.SECONDARY_COLOR}
            label="Request payment"
            onPress={() => host.repaymentPressed?.(true)}
          />
        </ContactRow>
      ) : null}
      <LastMessageBubble
        header={header}
        isInContact={mode === 'CONTACTED'}
        onReadMore={host.goToMessageScreen}
        onReply={host.goToMessageScreen}
      />
      {contact.popups}
    </SectionCard>
  );
}

/** The `menu` of a hired student's card. */
export function HiredMenuOptions({ archiveAction }: { archiveAction: () => void }) {
  return (
    <OptionsMenu
      label="Student options"
      options={[{ label: 'Archive', icon: 'archive', onPress: archiveAction }]}
    />
  );
}

function StatusLine({
  header,
  mode,
  onReport,
}: {
  header: EnquiryHeader;
  mode: HeaderMode;
  onReport: () => void;
}) {
  const line = statusLineOf(header, mode);
  if (line?.opens === 'report') return <HeaderLink label={line.label} onPress={onReport} />;
  if (line?.opens === 'responseCount') return <ResponseCountLink header={header} />;
  return line ? <Text style={styles.status}>{line.label}</Text> : null;
}

function ContactRow({ star, children }: { star: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.contactRow}>
      <View style={styles.contactButtons}>{children}</View>
      <View style={styles.corner}>{star}</View>
    </View>
  );
}

type ContactButtonProps = { icon: IconName; color: string; label: string; onPress: () => void };

function ContactButton({ icon, color, label, onPress }: ContactButtonProps) {
  return (
    <Touchable onPress={onPress} style={styles.contactButton}>
      <Icon name={icon} size={18} color={color} />
      <TextBolder variant="body" style={layout.shrink}>
        {label}
      </TextBolder>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  nameRow: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: Theme.SPACE_SMALL },
  nameAndPill: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 4,
  },
  corner: { marginVertical: -9, marginRight: -10 },
  category: { marginBottom: Theme.SPACE_SMALL },
  place: { marginBottom: Theme.SPACE_SMALL },
  facts: { flexDirection: 'row', alignItems: 'flex-end' },
  location: { marginBottom: 2, color: Theme.MEDIUM_TXT_COLOR },
  status: { marginTop: 3, marginBottom: 3 },
  contactRow: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL, marginTop: 10 },
  contactButtons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: Theme.SPACE_MEDIUM },
  contactButton: {
    flexGrow: 1,
    maxWidth: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Theme.DISABLE,
    borderRadius: 5,
  },
});
