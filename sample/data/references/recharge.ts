import { TOP_UPS } from '../../../src/config/recharge';
import { FUND_PRODUCT, SOUL_BOX_PRODUCT } from '../../../src/protocol/activities';
import { cardProducts } from '../../../src/protocol/cards';
import { PackType } from '../../../src/protocol/packs';
import {
  type Cells,
  type Check,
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

/** Products that are sold by name in the code. */
const named = [FUND_PRODUCT, SOUL_BOX_PRODUCT, ...Object.values(cardProducts)].map(String);

/** A product with a single seller: what a payment brings must be certain. */
const product: Check = (cell, known, row) => {
  const sold = [...known.rows('arms'), ...known.rows('recharge_reward')].map(({ payid }) => payid);
  const topUps = known.rows('recharge_pay').flatMap(({ id, type }) => (type === `${TOP_UPS}` ? id : []));
  const sellers = [...sold, ...topUps, ...named].filter((one) => one === cell);
  return (
    to('recharge_pay')(cell, known, row) ??
    (sellers.length > 1 ? `product ${cell} is sold elsewhere, too` : undefined)
  );
};

/** The first pack comes with any payment. */
const packProduct: Check = (cell, known, row) =>
  row.id === `${PackType.FIRST}` && cell === '0' ? undefined : product(cell, known, row);

/** What players read as the price in yuan is what they pay. */
const yuan =
  (productOf: (row: Cells) => string | number): Check =>
  (cell, known, row) => {
    const sold = known.rows('recharge_pay').find(({ id }) => id === String(productOf(row)));
    return !sold || sold.pay === cell
      ? undefined
      : `players read ${cell} yuan, but recharge_pay takes ${sold.pay}`;
  };

export const references: References = {
  arms: { payid: product, cost: yuan(({ payid }) => payid) },
  recharge_pay: { pay: whole(1) },
  recharge: { id: to('recharge_pay'), reward: yuan(({ id }) => id), '~gift': things },
  recharge_privilege: {
    wjid: each(',', to('general', '')),
    cost: yuan(({ id }) => cardProducts[+id]),
    '~daily': things,
    '~days': maybe(whole(1)),
  },
  recharge_reward: {
    rewards: things,
    payid: packProduct,
    pay: yuan(({ payid }) => payid),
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
