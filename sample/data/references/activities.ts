import { type Keys, type References, screen, things, to } from '../checks';

export const references: References = {
  activity: { module: screen },
  service_total: { cost: things },
  service_sign: { service_id: to('service_total'), reward: things },
  service_reward: { service_id: to('service_total'), reward: things },
  service_mall: { service_id: to('service_total'), cost: things, reward: things },
  service_special: { type: to('service_total'), reward: things },
  open_otherreward: { reward: things },
  open_rankreward: { reward: things, title: to('title', '0') },
  '~event_drops': { activity: to('service_total'), reward: things },
  service_exchange: { _money: things },
};

export const keys: Keys = {
  service_sign: ['service_id', 'day'],
  service_reward: ['service_id', 'id'],
  service_mall: ['service_id', 'id'],
  service_special: ['type', 'id'],
  open_total: ['type', 'id'],
  open_otherreward: ['type', 'service_id'],
  open_rankreward: ['service_id', 'rank'],
};
