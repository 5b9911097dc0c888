import { each, type Ladders, type References, things, to } from '../checks';

export const references: References = {
  recharge: { id: to('recharge_pay'), '~gift': things },
  recharge_privilege: { wjid: each(',', to('general', '')), '~daily': things },
  recharge_reward: { rewards: things, payid: to('recharge_pay', '0') },
  platform_reward: { shares: things, '~collect': things, '~follow': things },
  recharge_vip: { vip_package: things, package_cost: things, package_old: things, legendary_cost: things },
};

export const ladders: Ladders = { recharge_vip: { steps: ['id'] } };
