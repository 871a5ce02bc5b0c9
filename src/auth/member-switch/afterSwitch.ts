import { showAlert } from '@/platform/dialogs';
import { storeProviderFlags } from '@/services/account/storedAccount';
import type { LoginReply } from '@/services/account/types';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { goToStep } from '@/services/navigation/steps';
import { beginSession, requireSession } from '@/services/session/beginSession';
import { StorageUtils } from '@/services/storage/StorageUtils';

export async function enterAsMember(reply: LoginReply, isFromStudentAdmin: boolean | undefined) {
  if (reply.newUser === true) return navigate('SignUp');
  if (reply.user?.memberType === 'LEARNER')
    return showAlert('Sorry! We do not support student login on this app.');
  await changeAccount(reply);
  NavigationService.openAlone(isFromStudentAdmin ? 'Dashboard' : 'AuthLoadingScreen');
}

export async function returnAsAdmin(reply: LoginReply) {
  if (reply.newUser === true) return navigate('SignUp');
  const user = await changeAccount(reply);
  if (user.memberType === 'LEARNER') return NavigationService.openAlone('WrongAppScreen');
  NavigationService.openAlone('DashboardNavigationDrawer');
  await goToStep(reply.nextStep || user.profileStatus);
}

async function changeAccount(reply: LoginReply) {
  requireSession(reply);
  // Screens that stayed open would ask for one account's rows with the other's token.
  NavigationService.closeAllButTop();
  const user = { ...reply.user, toShowNewDashboard2: reply.toShowNewDashboard2 };
  await Promise.all([
    beginSession({ ...reply, user }),
    // Other stored values outlast a switch. These would show one account's standing, choices and words in the other.
    storeProviderFlags({ ...user, showGetStarted: reply.showGetStarted }),
    StorageUtils.saveEnquiryFilterObject(null),
    StorageUtils.saveStudentEnquiryFilterObject(null),
    StorageUtils.saveIntroScript(null),
  ]);
  return user;
}
