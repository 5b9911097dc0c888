import { type References, things, to } from '../checks';

export const references: References = {
  recharge: { id: to('recharge_pay') },
  recharge_vip: { vip_package: things, package_cost: things, package_old: things, legendary_cost: things },
};
