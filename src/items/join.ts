import { GoodsProxy } from './GoodsProxy';

export function start() {
  GoodsProxy.install.init();
}
