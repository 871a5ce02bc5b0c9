import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { countText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { LoadFrame, layout, TextBolder, TopBar, Touchable } from '@/widgets';
import { ChatButton } from '@/widgets/students/ChatButton';
import { PageTitle } from '../parts/PageTitle';
import { rowStyles } from '../parts/rowStyles';
import { NameLine } from '../parts/studentLines';
import { type GroupDetailsReply, loadGroup } from './api';
import { GroupActions } from './GroupActions';
import { StudentAvatar } from './studentChoices';

type Member = NonNullable<GroupDetailsReply['attendeeList']>[number];

export function GroupDetails({ params: { batchId = '' } }: ScreenProps<'GroupDetails'>) {
  const { data: group, status, message, reload } = useNews(useLoaded(() => loadGroup(batchId)));
  const [random] = useState(clock.now);
  const close = useCloseScreen();
  useOnReturn(reload);

  const chat = group && (
    <ChatButton
      name={group.groupName}
      unreadCount={group.unreadMessageCount}
      onPress={() =>
        navigate('NewBatchMessageScreen', {
          batchId: group.groupId,
          headerTitle: group.groupName,
          enquiryItem: {},
        })
      }
    />
  );
  return (
    <View style={layout.screen}>
      <TopBar onBack={close} right={chat}>
        <PageTitle name={group?.groupName} course={group?.topic} />
      </TopBar>
      <LoadFrame status={status} message={message} onRetry={reload}>
        {group ? (
          <>
            <GroupActions group={group} random={random} />
            <FlatList
              data={group.attendeeList}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => <MemberRow member={item} random={random} />}
              ListHeaderComponent={
                <TextBolder role="heading" variant="body" tone="muted" style={styles.count}>
                  {countText(group.studentCount ?? 0, 'Student')}
                </TextBolder>
              }
            />
          </>
        ) : null}
      </LoadFrame>
    </View>
  );
}

function MemberRow({ member, random }: { member: Member; random: number }) {
  const open = () =>
    navigate('LiveStudentView', {
      headerTitle: member.name,
      enquiryItem: { name: member.studentName, attendeeId: member.id },
      initialRoute: 'INFO_STUDENT',
      openAccTransfer: false,
    });
  return (
    <Touchable role="link" feedback="highlight" onPress={open} style={[rowStyles.line, rowStyles.short]}>
      <StudentAvatar student={member} random={random} />
      <View style={layout.fill}>
        <NameLine name={member.studentName} isClosed={member.isStudentDeletedOrClosed} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  count: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingTop: Theme.SPACE_LARGE,
    paddingBottom: Theme.SPACE_SMALL,
  },
});
