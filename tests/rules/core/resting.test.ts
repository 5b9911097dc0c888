import '../../helpers/display';
import { beforeEach, expect, test } from 'vitest';
import { firstAnswers } from '../../../src/core/net/firstAnswers';
import { Turns } from '../../../src/core/net/Turns';
import { Layers } from '../../../src/core/screens/Layers';
import { screen } from '../../../src/core/screens/screen';
import { Stage } from '../../../src/engine/Stage';
import { timer } from '../../../src/engine/time/time';
import { inTurn, request } from '../../../src/formats/message';
import { mailUIUI } from '../../../src/layouts/modules/mailUI/mailUIUI';

const [LIST, NOTICE] = [60011, 11800];

class Pay extends inTurn(request(60010)) {}

class Page extends screen(mailUIUI) {
  protected override subscribe() {
    this.restDuring([Pay], [this.view.btn_lq, this.view.btn_sc]);
    this.restAtFirst(this.view.btn_sc);
    firstAnswers.asked(LIST);
  }
}

Stage.root.addChild(Layers.uiContainer);
const turns = new Turns('main');

beforeEach(() => turns.clear());

test.each<[string, () => void]>([
  ['has its first answer', () => firstAnswers.heard(LIST)],
  ['never gets one', () => timer.step(10_000)],
])('a button that needs to know more works once its page %s, and at each later opening', (_, happens) => {
  const page = new Page();
  const { btn_sc } = page.view;
  page.show();
  expect(btn_sc.resting).toBe(true);
  page.hide();
  expect(btn_sc.resting, 'closed before the answer').toBe(false);
  page.show();
  firstAnswers.heard(NOTICE);
  expect(btn_sc.resting, 'a notice may be about anything').toBe(true);
  happens();
  expect(btn_sc.resting).toBe(false);
  page.hide();
  page.show();
  expect(btn_sc.resting, 'the page knows enough').toBe(false);
  turns.take(Pay.id, new Pay());
  firstAnswers.heard(LIST);
  expect(btn_sc.resting, 'another request is under way').toBe(true);
});

test('a button works again after its page was closed before the answer', () => {
  const page = new Page();
  const { btn_lq } = page.view;
  page.show();
  turns.take(Pay.id, new Pay());
  expect(btn_lq.resting).toBe(true);
  page.hide();
  turns.heard(Pay.id);
  page.show();
  expect(btn_lq.resting).toBe(false);
});
