import { NotBuiltYet } from '@/widgets';

export function NewMessageList() {
  return <NotBuiltYet name="NewMessageList" />;
}
