import { ChatProxy } from './ChatProxy';

export function join() {
  ChatProxy.instance;
}
