/** The shop over the main menu: one ride at a time, to be bought with the coins of the runs and put to use. */

import { picture, sheet } from '../assets';
import { type EntityPointerSelector, findPointer } from '../EntityPointerSelector';
import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import { aabbCheck, type Box } from '../engine/shapes';
import { game } from '../game';
import { PressButton } from '../PressButton';
import { _STRINGS } from '../strings';
import { shadowedText, useFont } from '../text';
import type { EntityHomeControl } from './EntityHomeControl';

const HALF_FADE = 0.25;
const HALF_TURN = 0.5;
const TURN_SPEED = 200;
const TURN_WAY = 100;
const PANEL_TOP = 179;
/** Opacity of a button that costs more than the player has. */
const TOO_DEAR = 0.55;
const DARK_BLUE = '#1f3a6e';
const ORANGE = '#ff9a1f';

const ui = 'media/graphics/game/ui/game/';
const titleImage = picture(`${ui}shop-title.png`);
const greyPanelImage = picture(`${ui}shop-panel0.png`);
const panelImage = picture(`${ui}shop-panel1.png`);
const badgeImage = picture(`${ui}lifeicon.png`);
const coinImage = picture(`${ui}coinicon.png`);
const buttonSheet = sheet(`${ui}shop-button.png`, 119, 65);
const homeSheet = sheet(`${ui}home.png`, 50, 50);
const arrowSheet = sheet(`${ui}arrow.png`, 50, 46);
const itemImages = ['skateboard', 'skates', 'rocket', 'carpet', 'hoverboard'].map((name) =>
  picture(`${ui}${name}.png`),
);

export class EntityShopControl extends Entity {
  hidden = true;
  isShowing = false;
  isHiding = false;
  showDone = false;
  hideDone = false;
  showTime = 0;
  hideTime = 0;
  readonly showDuration = 2 * HALF_FADE;
  readonly hideDuration = 2 * HALF_FADE;
  alpha = 0;
  itemId = 0;
  readonly panelOffset = { x: 0, y: 0 };
  panelAlpha = 1;
  pagingLeft = false;
  pagingRight = false;
  pagingTime = 0;
  pointer!: EntityPointerSelector;
  control!: EntityHomeControl;
  private _swapped = false;
  private readonly _panelRect: Box = { x: 0, y: PANEL_TOP, w: 0, h: 0 };
  private readonly _buy = new PressButton(buttonSheet, 420);
  private readonly _home = new PressButton(homeSheet, 530);
  private readonly _left = new PressButton(arrowSheet, 270, true);
  private readonly _right = new PressButton(arrowSheet, 270);

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 2000;
    this._place();
    this.itemId = Math.max(
      0,
      itemImages.findIndex((_, id) => game.getItemUpgradeEquipped(id)),
    );
  }

  private _place() {
    const middle = game.screen.width / 2;
    this._panelRect.x = middle - panelImage.width / 2;
    this._panelRect.w = panelImage.width;
    this._panelRect.h = panelImage.height;
    this._buy.rect.x = middle - 61;
    this._home.rect.x = middle - 25;
    this._left.rect.x = middle - 200;
    this._right.rect.x = middle + 150;
  }

  override ready() {
    this.pointer = findPointer();
  }

  override resized() {
    this._place();
  }

  show() {
    this.hidden = false;
    this.isShowing = true;
    this.showDone = false;
    this.hideDone = false;
    this.showTime = clock.now;
    game.visitedShop = true;
    game.savePlayerStats();
  }

  hide() {
    this.isHiding = true;
    this.showDone = false;
    this.hideDone = false;
    this.hideTime = clock.now;
  }

  override update() {
    if (this.hidden) return;
    if (this.isShowing) this._fadeIn();
    else if (this.isHiding) this._fadeOut();
    if (this.showDone) this.checkClicks();
    if (this.pagingLeft || this.pagingRight) this._turnPage();
  }

  /** First the menu goes, then the shop comes. */
  private _fadeIn() {
    const time = clock.now - this.showTime;
    this.control.mainMenuAlpha = 1 - Math.min(time, HALF_FADE) / HALF_FADE;
    if (time >= HALF_FADE) this.alpha = Math.min(time - HALF_FADE, HALF_FADE) / HALF_FADE;
    if (time < this.showDuration) return;
    this.showDone = true;
    this.isShowing = false;
  }

  private _fadeOut() {
    const time = clock.now - this.hideTime;
    this.alpha = 1 - Math.min(time, HALF_FADE) / HALF_FADE;
    if (time >= HALF_FADE) this.control.mainMenuAlpha = Math.min(time - HALF_FADE, HALF_FADE) / HALF_FADE;
    if (time < this.hideDuration) return;
    this.hideDone = true;
    this.hidden = true;
    this.isHiding = false;
    this.control.unpause();
  }

  doPageLeft() {
    if (this.pagingLeft || this.pagingRight) return;
    this.pagingLeft = true;
    this._beginTurn();
  }

  doPageRight() {
    if (this.pagingLeft || this.pagingRight) return;
    this.pagingRight = true;
    this._beginTurn();
  }

  private _beginTurn() {
    this.pagingTime = clock.now;
    this._swapped = false;
  }

  /** The old item slides off as it fades, the new one follows from the other side. */
  private _turnPage() {
    const time = clock.now - this.pagingTime;
    const way = this.pagingRight ? -1 : 1;
    if (time > HALF_TURN && !this._swapped) {
      this._swapped = true;
      this.panelOffset.x = -way * TURN_WAY;
      this.itemId = (this.itemId - way + itemImages.length) % itemImages.length;
    }
    if (time > 2 * HALF_TURN) {
      this.panelOffset.x = 0;
      this.panelAlpha = 1;
      this.pagingLeft = false;
      this.pagingRight = false;
      return;
    }
    this.panelOffset.x += way * TURN_SPEED * clock.tick;
    const part = time / HALF_TURN;
    this.panelAlpha = part <= 1 ? 1 - part ** 2 : (part - 1) ** 2;
  }

  checkClicks() {
    const { pointer, itemId } = this;
    pointer.refreshPos();
    const { box } = pointer;
    const owned = game.getItemUpgradeStatus(itemId);
    const turning = this.pagingLeft || this.pagingRight;
    if (!owned && !turning && this._buy.test(box)) this._buyItem();
    if (owned && !turning && game.input.released('click') && aabbCheck(box, this._panelRect)) {
      game.setItemUpgradeEquipped(itemId, !game.getItemUpgradeEquipped(itemId));
      game.savePlayerStats();
      game.sounds.play('button');
    }
    if (this._home.test(box)) {
      game.savePlayerStats();
      this.hide();
      game.sounds.play('button');
    }
    if (this._right.test(box)) {
      this.doPageRight();
      game.sounds.play('button');
    }
    if (this._left.test(box)) {
      this.doPageLeft();
      game.sounds.play('button');
    }
  }

  private _buyItem() {
    const { itemId } = this;
    const price = game.getItemUpgradePrice(itemId);
    if (game.money < price) return;
    game.money -= price;
    game.setItemUpgradeStatus(itemId, true);
    game.setItemUpgradeEquipped(itemId, true);
    game.savePlayerStats();
    game.sounds.play('button');
  }

  override draw(context: CanvasRenderingContext2D) {
    if (this.hidden || this.alpha === 0) return;
    const { screen } = game;
    screen.cover('#000', 0.5 * this.alpha);
    context.globalAlpha = this.alpha;
    titleImage.draw(context, (screen.width - titleImage.width) / 2, 46);
    context.globalAlpha = this.panelAlpha;
    this._drawItem(context);
    context.globalAlpha = 1;
    this._right.draw(context);
    this._left.draw(context);
    this._home.draw(context);
    coinImage.draw(context, 20, screen.upper + 75);
    useFont(context, 20);
    shadowedText(context, game.money, 75, screen.upper + 106);
  }

  private _drawItem(context: CanvasRenderingContext2D) {
    const { itemId } = this;
    const middle = game.screen.width / 2;
    const owned = game.getItemUpgradeStatus(itemId);
    const x = this._panelRect.x + this.panelOffset.x;
    (owned ? panelImage : greyPanelImage).draw(context, x, PANEL_TOP);
    itemImages[itemId].draw(context, x, PANEL_TOP);
    useFont(context, 18, 'center');
    context.fillStyle = DARK_BLUE;
    context.fillText(game.getItemUpgradeName(itemId), middle + this.panelOffset.x, PANEL_TOP + 55);
    if (!owned) this._drawPrice(context, middle);
    if (game.getItemUpgradeEquipped(itemId)) this._drawBadge(context, x + this._panelRect.w - 45, 350);
  }

  /** A button that can't be paid yet is pale, so that nobody wonders why it does nothing. */
  private _drawPrice(context: CanvasRenderingContext2D, middle: number) {
    const price = game.getItemUpgradePrice(this.itemId);
    if (game.money < price) context.globalAlpha = TOO_DEAR * this.panelAlpha;
    this._buy.draw(context);
    context.globalAlpha = this.panelAlpha;
    useFont(context, 16, 'center');
    context.fillStyle = DARK_BLUE;
    context.fillText(String(price), middle - 18.5, 458 + (this._buy.held ? 2 : 0));
  }

  private _drawBadge(context: CanvasRenderingContext2D, x: number, y: number) {
    context.save();
    context.translate(x, y);
    context.rotate(-Math.PI / 8);
    badgeImage.draw(context, -20, -40);
    useFont(context, 16, 'center');
    shadowedText(context, _STRINGS.UI.using, 0, 20, ORANGE);
    context.restore();
  }
}
