import { FriendsProxy } from './FriendsProxy';

export function join() {
  FriendsProxy.instance;
}
