import {
  columns,
  each,
  type Ladders,
  maybe,
  price,
  type References,
  rising,
  things,
  to,
  whole,
} from '../checks';

export const references: References = {
  recharge_pay: { pay: whole(1) },
  recharge: { id: to('recharge_pay'), '~gift': maybe(things) },
  recharge_privilege: { wjid: each(',', to('general', '')), '~daily': things, '~days': maybe(whole(1)) },
  recharge_reward: {
    rewards: things,
    payid: to('recharge_pay', '0'),
    '~after': maybe(each(',', to('recharge_reward'))),
  },
  platform_reward: { shares: things, '~collect': things, '~follow': things },
  recharge_vip: {
    exp: rising('recharge_vip', 'exp'),
    vip_package: maybe(things),
    ...columns('package_cost package_old legendary_cost', price),
  },
};

export const ladders: Ladders = { recharge_vip: { steps: ['id'] } };
