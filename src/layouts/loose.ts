/**
 * Large pictures that would crowd an atlas: they lie beside it as files of their own, at the same path. Every other
 * skin lies in the atlas that its folder names. These belong to the login and the kit; a feature names its own in a
 * `loose.ts` beside its layouts.
 */
export const looseSkins = [
  'PromptUI/img_ts.png',
  'choiceUI/bt.png',
  'createUI/img_bg.jpg',
  'hangUpUI/common_bg.jpg',
  'kitUI/hills.png',
  'kitUI/podium.png',
  'loadingUI/bg.jpg',
  'loadingUI/bg1.jpg',
  'loadingUI/bg_wb.jpg',
  'loginUI/img_bg.jpg',
  'popupUI/bg1.png',
  'popupUI/help.png',
  'publicUI/page_sheet.png',
  'publicUI/panel.png',
] as const;
