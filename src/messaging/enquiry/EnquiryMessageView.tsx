import { StyleSheet } from 'react-native';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import { layout, Text, TextBolder, TopBar, Touchable } from '@/widgets';
import { useStudentCall } from '../calls/useStudentCall';
import { callLinkDetails, joined } from '../chat/chatRules';
import { EnquiryMessageList } from './EnquiryMessageList';

/** One enquiry's conversation as a screen of its own, with a way to call. */
export function EnquiryMessageView({ params }: ScreenProps<'EnquiryMessageView'>) {
  const { enquiryId, seekerMemberId, enquiryItem, name } = params;
  const { isTransactionTutor } = useAccount();
  const close = useCloseScreen();
  useBackPress(() => {
    params.updateStateOnBack?.();
    close();
    return true;
  });

  const phone = useStudentCall({
    callMember: seekerMemberId,
    enquiryId,
    providerName: name,
    showIHaveCalledOption: true,
    goToRequestPayment: params.goToRequestPayment,
    goToDemoSlotBookingScreen: params.goToDemoSlotBookingScreen,
  });
  const doGetVirtualCall = useStableCallback((link?: string) => {
    const number = params.enquiryHeader?.phoneNumber;
    if (isTransactionTutor) phone.callMasked(callLinkDetails(link));
    else if (number) phone.call(number);
  });

  const call = (
    <Touchable onPress={() => doGetVirtualCall()} style={styles.call}>
      <Icon name="phone-filled" size={18} color={Theme.SECONDARY_COLOR} />
      <TextBolder variant="body" tone="link">
        Call
      </TextBolder>
    </Touchable>
  );

  return (
    <AboveKeyboard style={layout.screen}>
      <TopBar onBack={close} right={call}>
        <TextBolder role="heading" numberOfLines={1} variant="subtitle">
          {name}
        </TextBolder>
        <Text numberOfLines={1} variant="caption" tone="muted">
          {joined(enquiryItem?.isTrialClass ? 'Demo' : 'Enquiry', params.category)}
        </Text>
      </TopBar>
      <EnquiryMessageList
        enquiryId={enquiryId}
        seekerMemberId={seekerMemberId}
        seekerName={params.headerTitle}
        enquiryItem={enquiryItem}
        doGetVirtualCall={doGetVirtualCall}
      />
      {phone.popups}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  call: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: Theme.SPACE_LARGE,
  },
});
