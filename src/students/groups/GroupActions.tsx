import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openClassForm } from '@/classes';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { withQuery } from '@/services/network/query';
import { Theme } from '@/theme';
import { IconLink, layout, OptionsMenu } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import type { GroupDetailsReply } from './api';
import { groupInviteeOf } from './groupInvitee';
import { DeletePopup, RemovePopup, RenamePopup } from './groupPopups';

type Props = { group: GroupDetailsReply; random: number };

const POPUPS = { rename: RenamePopup, remove: RemovePopup, delete: DeletePopup };

/** The row of what can be done with a group, and its three pop-ups. */
export function GroupActions({ group, random }: Props) {
  const [popup, setPopup] = useState<keyof typeof POPUPS>();
  const closeScreen = useCloseScreen();

  const [send, isSending] = useSubmitOnce(async (request: () => Promise<unknown>) => {
    await request();
    setPopup(undefined);
    if (popup === 'delete') closeScreen();
  });

  const openPage = (page: string) => () =>
    void openUrl(withQuery(`/course2/${page}`, { batchId: group.groupId }));
  const Popup = popup && POPUPS[popup];
  return (
    <View style={[rowStyles.line, styles.row]}>
      <View style={[rowStyles.links, layout.fill]}>
        <IconLink icon="plus" onPress={() => navigate('GroupAddStudent', { group })}>
          Add student
        </IconLink>
        <IconLink icon="calendar" onPress={() => openClassForm(groupInviteeOf(group))}>
          Schedule Class
        </IconLink>
      </View>
      <OptionsMenu
        color={Theme.MEDIUM_TXT_COLOR}
        options={[
          { label: 'Assignments', onPress: openPage('assignmentList') },
          { label: 'Tests', onPress: openPage('testList') },
          { label: 'Rename Group', onPress: () => setPopup('rename') },
          { label: 'Remove Student', onPress: () => setPopup('remove') },
          { label: 'Delete Group', onPress: () => setPopup('delete') },
        ]}
      />
      {Popup ? (
        <Popup
          group={group}
          random={random}
          send={send}
          isSending={isSending}
          onClose={() => setPopup(undefined)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_LARGE,
    paddingRight: Theme.SPACE_SMALL,
  },
});
