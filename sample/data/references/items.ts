import { dotOwner, paths, type References, screen, things, to } from '../checks';

export const references: References = {
  drop_path: { openModule: screen },
  equipment: { get_path: paths },
  gemstone: { get_path: paths },
  gemstone_spend: { id: to('gemstone'), nextID: to('gemstone', '0'), lastID: to('gemstone', '0') },
  item: { get_path: paths, store: to('package', '0'), module: dotOwner },
  package: { one_prop: things },
};
