/** All nine features of the role keep their red dots in the role's one word. These are its tabs. */
export const RoleTab = {
  ARMS: 2,
  STAR: 3,
  MOUNT: 4,
  MOUNT_SKILL: 5,
  WING: 6,
  WING_SKILL: 7,
  TALISMAN_CHOICE: 8,
  TALISMAN_POWER: 9,
  TALISMAN_LEVEL: 10,
  OFFICE: 11,
  CONTEST_TITLE: 12,
  EVENT_TITLE: 13,
  BRAWL_TITLE: 14,
  /** Also the tab of body fashions. */
  SPECIAL_TITLE: 15,
  MIND_BUILDING: 18,
  MIND_LEVEL: 19,
  WING_SHARPENING: 20,
} as const;

/** The tabs 15 to 17. */
export const fashionTab = (type: number) => 14 + type;
