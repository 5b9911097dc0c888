/**
 * One run: its time and speed, input, lives and coins, tutorial and end. The runner, the objects on the road and the
 * counters read their state from here every frame.
 */

import { type EntityPointerSelector, findPointer } from '../EntityPointerSelector';
import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import { game } from '../game';
import { Collisions } from './Collisions';
import { EntityGameCharacter, STATES } from './EntityGameCharacter';
import type { EntityGameHiteffect } from './EntityGameHiteffect';
import type { EntityGameObstacle } from './EntityGameObstacle';
import { COIN, COOKIE, EntityGamePickup } from './EntityGamePickup';
import { EntityGameUi } from './EntityGameUi';
import type { EntityTrackObject } from './EntityTrackObject';
import { Scenery } from './Scenery';
import { Spawner } from './Spawner';
import { PANEL_WAIT, PANELS, STOPS } from './tutorial';

/**
 * Seconds that update() waits at the start before the run begins, and at the end before the next
 * level is loaded.
 */
const FADE = 0.25;
/** Screen pixels from lane to lane, and how fast the runner changes them. */
const LANE_STEP = 130;
/**
 * In pixels per second, so one lane takes about 0.16 s.
 */
const LANE_SPEED = 800;
/**
 * Upward speed at take-off in pixels per second. Against a gravity of 1800 it gives a height of
 * 600² / 3600 = 100 pixels and a flight of 1200 / 1800 = 0.67 s.
 */
const JUMP_SPEED = 600;
/** A touch whose squared distance is below this is a tap, not a swipe. */
const TAP_REACH = 300;

/** Coins within this many seconds of each other form a streak, which raises the sound's pitch. */
const COIN_ROW = { within: 0.5, most: 9, rise: 0.05 };

/**
 * update() leads through fade-in, run and fade-out; _run() does a frame of play in a fixed order.
 * Commands from keys and touch only set up a movement, which _jumpOn(), _slideOn() and
 * _changeLane() carry on frame by frame. Spawning, collisions and scenery are left to helpers that
 * get this object and work on its public state.
 */
export class EntityGameControl extends Entity {
  gameStarting = true;
  gameStartTime = 0;
  gameEnding = false;
  gameEndTime = 0;
  gamePaused = false;
  gameOver = false;
  gameOverTime = 0;
  /**
   * Seconds of play. It stands still in a pause but goes on during the entrance and while a
   * tutorial panel is shown.
   */
  gameTime = 0;

  totalDistance = 0;
  /**
   * Grows by acceleration each second of running, so it takes about 108 s to get from 14 to 27.
   */
  runSpeed = 14;
  readonly acceleration = 0.12;
  readonly maxRunSpeed = 27;
  coinsCollected = 0;
  lifeCount = 3;
  /**
   * Runs from 0 to 1. A full level lasts 8 s at powerLevelUsage, longer if cookies are collected
   * meanwhile.
   */
  powerLevel = 0;
  readonly powerLevelUsage = 0.125;

  /**
   * Upward speed of the jump, negative while falling. 0 means that no jump is under way.
   */
  jumpAmt = 0;
  readonly jumpGravity = 1800;
  /**
   * False during a jump and during a slide, and checked before either, so the two can't overlap.
   */
  canSlide = true;
  isSliding = false;
  slideTime = 0;
  readonly slideDuration = 1;
  charIsMoving = false;
  charIsMovingLeft = false;
  charMoveTargetX = 0;

  touchTime = 0;
  readonly touchPos = { x: 0, y: 0 };
  readonly touchThreshold = 0.5;

  tutorialMode = false;
  tutorialPauseMode = false;
  tutorialStage = 0;
  tutorialStopDistance = 0;
  tutorialPausedTime = 0;

  readonly vanishingPoint = { x: 0, y: 70 };
  readonly horizonLine = { y: 158 };
  readonly cameraDistance = 10;
  readonly cameraPos = { x: 0, y: 0, z: 0 };
  readonly distanceFogHeight = 34;
  readonly laneLineLength = 2.5;
  roadZOffset = 0;

  readonly segmentSize = 42;
  readonly segmentSizeVariable = 9;
  lastBgSetDistance = 0;
  lastSegmentDistance = 0;

  readonly objects: EntityTrackObject[] = [];
  readonly effects: EntityGameHiteffect[] = [];
  readonly segments: (EntityTrackObject | undefined)[][] = [];
  readonly bgSets: (EntityTrackObject | undefined)[][] = [];
  character!: EntityGameCharacter;
  ui!: EntityGameUi;
  pointer!: EntityPointerSelector;

  private _scenery!: Scenery;
  private readonly _spawner = new Spawner(this);
  private readonly _collisions = new Collisions(this);
  private _coinRow = 0;
  /**
   * Makes the first coin of a run start a new streak, however early it comes.
   */
  private _lastCoinTime = Number.NEGATIVE_INFINITY;

  override init(x: number, y: number) {
    super.init(x, y);
    this.vanishingPoint.x = game.screen.width / 2;
    this._scenery = new Scenery(this);
    game.cookies = 0;
    this.ui = game.world.spawn(EntityGameUi, 0, 0);
    this.ui.control = this;
    this.tutorialMode = game.doTutorialFlag;
    // A new run after this one is a normal one.
    game.doTutorialFlag = false;
  }

  /**
   * The control must be set on the counters before this point, and the runner must exist before a
   * frame runs, since trackMoves reads its state. Sorting comes after everything has been spawned.
   */
  override ready() {
    this.pointer = findPointer();
    this._spawnRunner();
    this.ui.ready();
    this.spawnStartingObjects();
    game.world.sort();
    this._scenery.recalculateScreenPoints();
    this.gameStartTime = clock.now;
    if (!this.tutorialMode) return;
    // The tutorial skips the entrance. In the INTRO state _run() would return before it reads the
    // input that leads from panel to panel.
    this.character.run();
    this.tutorialPauseMode = true;
    this.doNextTutorialStage();
  }

  private _spawnRunner() {
    const { world, screen } = game;
    const runner = world.spawn(EntityGameCharacter, screen.width / 2, 0);
    // Depth 13 seen from a camera distance of 10 gives a scale of 10/13. On a screen 600 high the
    // feet are at 70 + 530 * 10/13, about row 478.
    runner.pos.y = this.screenY(0, this.cameraDistance / runner.zValue);
    runner.startY = runner.pos.y;
    runner.control = this;
    runner.ready();
    this.character = runner;
  }

  // The camera

  get bgHorizonLinGrad(): CanvasGradient {
    return this._scenery.bgHorizonLinGrad;
  }

  /** Row on which things at scale 1 stand. */
  get groundLine(): number {
    return game.screen.height + this.cameraPos.y;
  }

  /** The nearest depth that is seen: a tall window shows ground below the game area, too. */
  get nearPlane(): number {
    const { lower, height } = game.screen;
    if (lower <= height) return this.cameraDistance;
    const { y } = this.vanishingPoint;
    // Solves screenY() for the depth whose ground is on the window's lowest row. With a height of
    // 600 and lower at 800, that is 10 * 530 / 730, about 7.3 instead of 10.
    return (this.cameraDistance * (this.groundLine - y)) / (lower - y);
  }

  screenX(worldX: number, scale: number): number {
    return this.vanishingPoint.x + scale * (worldX - this.cameraPos.x);
  }

  /**
   * A greater worldY is higher up on the screen; at worldY 0 and scale 1 the result is groundLine.
   */
  screenY(worldY: number, scale: number): number {
    return this.vanishingPoint.y + scale * (this.groundLine - this.vanishingPoint.y - worldY);
  }

  /** Whether what stands on the road comes nearer in this frame. */
  get trackMoves(): boolean {
    return !(
      this.gamePaused ||
      this.gameOver ||
      this.gameStarting ||
      this.tutorialPauseMode ||
      this.character.state === STATES.INTRO
    );
  }

  override resized(shift: number) {
    this.vanishingPoint.x = game.screen.width / 2;
    // The runner's own resized() shifts pos.x by the same amount, so a lane change under way still
    // ends in its lane.
    this.charMoveTargetX += shift;
    this._scenery.recalculateScreenPoints();
  }

  override draw(context: CanvasRenderingContext2D) {
    this._scenery.draw(context);
  }

  // One frame

  override update() {
    if (this.gameStarting) {
      if (clock.now - this.gameStartTime <= FADE) return;
      this.gameStarting = false;
      this.gameStartTime = clock.now;
    } else if (this.gameEnding) {
      if (clock.now - this.gameEndTime > FADE) this.endGame();
    } else if (!this.gamePaused && !this.gameOver) this._run();
  }

  /**
   * Input comes before movement, so a command takes effect in the same frame, and collisions come
   * after it, so they see the new positions. The tutorial check has to follow the input, because a
   * command is what closes a panel.
   */
  private _run() {
    this.gameTime += clock.tick;
    if (this.character.state === STATES.INTRO) return;
    this._readInput();
    if (this.tutorialPauseMode) return;
    this._advance();
    this._jumpOn();
    this._slideOn();
    this._changeLane();
    this.updateBgSets();
    this.updateSegments();
    this.updateCollisions();
    this.runSpeed = Math.min(this.runSpeed + this.acceleration * clock.tick, this.maxRunSpeed);
    if (this.character.state === STATES.POWERED) this._usePower();
  }

  private _advance() {
    let way = this.runSpeed * clock.tick;
    // Stops exactly at the tutorial's mark: with 0.1 left and a way of 0.3, only 0.1 is run. The
    // objects are moved by that rest here, before the next stage can set tutorialPauseMode and so
    // turn trackMoves false.
    if (this.tutorialMode && this.totalDistance + way >= this.tutorialStopDistance) {
      way = this.tutorialStopDistance - this.totalDistance;
      if (way > 0) for (const object of this.objects) object.moveForward(-way);
      this.doNextTutorialStage();
    }
    if (way <= 0) return;
    this.totalDistance += way;
    this.roadZOffset -= way;
    // The lane lines repeat every 10 units, so adding one whole pattern is invisible: -10.1
    // becomes -0.1. This keeps the offset small however long the run lasts.
    const pattern = 4 * this.laneLineLength;
    if (this.roadZOffset < -pattern) this.roadZOffset += pattern;
  }

  private _jumpOn() {
    const { character } = this;
    const fall = this.jumpGravity * clock.tick;
    // Up is negative, so the speed is subtracted. At 60 frames a second the first frame lifts the
    // runner by 10 pixels and lowers the speed from 600 to 570.
    if (this.jumpAmt !== 0) {
      character.jumpOffset -= this.jumpAmt * clock.tick;
      // A frame rarely ends exactly on the ground, so the offset is set to 0; the jump check and
      // the shadow rely on that.
      if (character.jumpOffset >= 0) {
        this.jumpAmt = 0;
        character.jumpOffset = 0;
        character.run();
        this.canSlide = true;
      } else this.jumpAmt -= fall;
    }
    // At the top of a jump the speed can be exactly 0, which must not count as standing.
    if (this.jumpAmt === 0 && character.jumpOffset < 0) this.jumpAmt -= fall;
  }

  private _slideOn() {
    if (!this.isSliding) return;
    this.slideTime += clock.tick;
    if (this.slideTime <= this.slideDuration) return;
    this.isSliding = false;
    this.canSlide = true;
    // If the runner became a ball during the slide, this only resets the draw order and the ball
    // rolls on.
    this.character.run();
  }

  private _changeLane() {
    if (!this.charIsMoving) return;
    const { pos } = this.character;
    const way = LANE_SPEED * clock.tick;
    pos.x += this.charIsMovingLeft ? -way : way;
    const there = this.charIsMovingLeft ? pos.x <= this.charMoveTargetX : pos.x >= this.charMoveTargetX;
    if (!there) return;
    // Undoes the overshoot. The lane commands compare pos.x with the lane centres, so it must rest
    // exactly on one.
    pos.x = this.charMoveTargetX;
    this.charIsMoving = false;
  }

  private _usePower() {
    this.powerLevel -= this.powerLevelUsage * clock.tick;
    if (this.powerLevel > 0) return;
    // The last step usually goes below 0, which would shorten the next charge.
    this.powerLevel = 0;
    this.character.powerDown();
  }

  // Input

  private _readInput() {
    this.processTouchInput();
    const { input } = game;
    if (input.pressed('up')) this.characterJump();
    if (input.pressed('down')) this.characterSlide();
    if (input.pressed('left')) this.characterMoveLeft();
    if (input.pressed('right')) this.characterMoveRight();
  }

  processTouchInput() {
    const { input } = game;
    const { pointer, touchPos } = this;
    if (input.pressed('click')) {
      pointer.refreshPos();
      this.touchTime = clock.now;
      touchPos.x = pointer.pos.x - pointer.size.x / 2;
      touchPos.y = pointer.pos.y - pointer.size.y / 2;
    }
    // A gesture counts on release, and only if it took less than half a second; a longer press
    // does nothing.
    if (!input.released('click') || clock.now - this.touchTime >= this.touchThreshold) return;
    pointer.refreshPos();
    // A tap on the pause button must not change lanes.
    if (this.ui.hasButtonAt(pointer.box)) return;
    const x = pointer.pos.x - pointer.size.x / 2;
    const y = pointer.pos.y - pointer.size.y / 2;
    const dx = x - touchPos.x;
    const dy = y - touchPos.y;
    // Moving by 10 and 12 gives 244, a tap, which sends the runner to the side that was tapped. 15
    // and 10 give 325, a swipe along the longer axis, with ties going to jump or slide.
    if (dx * dx + dy * dy < TAP_REACH) {
      if (x < this.character.pos.x) this.characterMoveLeft();
      else this.characterMoveRight();
    } else if (Math.abs(dy) >= Math.abs(dx)) {
      if (dy < 0) this.characterJump();
      else this.characterSlide();
    } else if (dx < 0) this.characterMoveLeft();
    else this.characterMoveRight();
  }

  /** In the tutorial a command counts only where it is being taught, and leads on to the next stage. */
  private _allowed(...stages: number[]): boolean {
    if (!this.tutorialMode) return true;
    // This has a side effect: asking also moves the tutorial on. Call it once per command and
    // before other checks.
    return stages.includes(this.tutorialStage) && this.doNextTutorialStage();
  }

  characterMoveLeft() {
    if (!this._allowed(7, 9)) return;
    const middle = game.screen.width / 2;
    const { x } = this.character.pos;
    // Three lanes lie at the middle and 130 pixels to either side. A command during a lane change
    // is dropped, not queued; from the right lane this leads to the middle first.
    if (this.charIsMoving || x <= middle - LANE_STEP) return;
    this._moveTo(x > middle ? middle : middle - LANE_STEP, true);
  }

  characterMoveRight() {
    if (!this._allowed(5)) return;
    const middle = game.screen.width / 2;
    const { x } = this.character.pos;
    if (this.charIsMoving || x >= middle + LANE_STEP) return;
    this._moveTo(x < middle ? middle : middle + LANE_STEP, false);
  }

  private _moveTo(x: number, left: boolean) {
    this.charIsMoving = true;
    this.charIsMovingLeft = left;
    this.charMoveTargetX = x;
  }

  characterJump() {
    if (!this._allowed(3)) return;
    const { character } = this;
    if (character.pos.y !== character.startY || !this.canSlide) return;
    this.jumpAmt = JUMP_SPEED;
    character.jump();
    this.canSlide = false;
  }

  characterSlide() {
    if (!this._allowed(11)) return;
    if (this.cameraPos.y !== 0 || !this.canSlide) return;
    this.character.slide();
    // A ball refuses to slide. Without this check canSlide would be blocked and isSliding set for
    // a slide that never began.
    if (this.character.state !== STATES.SLIDE) return;
    this.isSliding = true;
    this.canSlide = false;
    this.slideTime = 0;
  }

  // What stands on the road, and what the runner meets

  spawnObject(type: number, id: number, x: number, y: number, z: number): EntityTrackObject | undefined {
    return this._spawner.spawn(type, id, { x, y, z });
  }

  spawnStartingObjects() {
    this._spawner.start();
  }

  updateBgSets() {
    this._spawner.updateBgSets();
  }

  updateSegments() {
    this._spawner.updateSegments();
  }

  spawnCollectEffect(pickup: EntityGamePickup): EntityGameHiteffect {
    return this._spawner.spawnCollectEffect(pickup);
  }

  spawnHitEffect(): EntityGameHiteffect {
    return this._spawner.spawnHitEffect();
  }

  cleanObjects() {
    dropKilled(this.objects);
  }

  cleanEffects() {
    dropKilled(this.effects);
  }

  updateCollisions() {
    this._collisions.update();
  }

  collectPickup(id: number) {
    if (id === COIN) {
      game.money++;
      this.coinsCollected++;
      this._ringCoin();
    } else if (id === COOKIE) {
      game.cookies++;
      game.sounds.play('crunch');
      // Counted in tenths: ten cookies make exactly one.
      this.powerLevel = (10 * this.powerLevel + 1) / 10;
      // Adding 0.1 ten times in floating point would end at 0.9999999999999999 and fail this test.
      if (this.powerLevel < 1) return;
      this.powerLevel = 1;
      this.character.queuePowerUp();
    }
  }

  /** Coins in a row ring ever higher. */
  private _ringCoin() {
    // The first coin plays at pitch 1, the second at 1.05, and from the tenth on it stays at 1.45.
    // Measured in gameTime, so a pause doesn't break a streak.
    const inRow = this.gameTime - this._lastCoinTime < COIN_ROW.within;
    this._coinRow = inRow ? Math.min(this._coinRow + 1, COIN_ROW.most) : 0;
    this._lastCoinTime = this.gameTime;
    game.sounds.play('coin', 1 + this._coinRow * COIN_ROW.rise);
  }

  hitObstacle(obstacle: EntityGameObstacle) {
    const { character } = this;
    game.sounds.play('hit');
    // A ball knocks obstacles away without losing a life.
    if (character.state === STATES.POWERED) {
      obstacle.knockOut();
      return;
    }
    this.lifeCount--;
    // Three hits use up the lives and the fourth ends the run. The count goes back to 0 so that -1
    // is never shown.
    if (this.lifeCount < 0) {
      this.lifeCount = 0;
      this.finishGame();
      return;
    }
    // Gives the full 2 s of invulnerability, during which the collisions ignore further obstacles.
    character.invulnerableStartTime = this.gameTime;
    character.isInvulnerable = true;
    obstacle.knockOut();
  }

  // Pause and end

  pauseGame() {
    if (this.gameOver || this.gamePaused) return;
    this.gamePaused = true;
    this.character.anim.timer.pause();
    // The animations have timers of their own, which gamePaused doesn't stop. unpauseGame() must
    // go through the same lists, or something would stay frozen.
    for (const object of this.objects) if (object instanceof EntityGamePickup) object.anim.timer.pause();
    for (const effect of this.effects) effect.anim.timer.pause();
  }

  unpauseGame() {
    if (!this.gamePaused) return;
    this.gamePaused = false;
    this.character.anim.timer.resume();
    for (const object of this.objects) if (object instanceof EntityGamePickup) object.anim.timer.resume();
    for (const effect of this.effects) effect.anim.timer.resume();
  }

  togglePauseGame() {
    if (this.gamePaused) this.unpauseGame();
    else this.pauseGame();
  }

  /** Pauses the run while the page is hidden. */
  override hiddenByPage() {
    if (!this.gameStarting && !this.gameEnding) this.pauseGame();
  }

  finishGame() {
    // Must come before the title, which reads this global.
    globalThis.myCoins = this.coinsCollected;
    document.title = `我在Tarvolin-Glimra微游戏中获取了${myCoins}个金币，你也来挑战一下吧`;
    this.gameOver = true;
    this.gameOverTime = clock.now;
    game.savePlayerStats();
    game.sounds.play('chirp');
  }

  restartGame() {
    // Set even when the ending has already begun, so the last choice made during the fade counts.
    game.restartGameFlag = true;
    this._beginEnding();
  }

  quitGame() {
    game.restartGameFlag = false;
    this._beginEnding();
  }

  private _beginEnding() {
    // Keeps the first end time; otherwise repeated clicks would prolong the fade.
    if (this.gameEnding) return;
    this.gameEnding = true;
    this.gameEndTime = clock.now;
  }

  endGame() {
    game.input.clear();
    // Needed besides the call in finishGame(), because quitting in the middle of a run doesn't
    // pass through there.
    game.savePlayerStats();
    // Read before the flag is cleared on the next line. A restart is granted only once the shop
    // has been visited.
    const again = game.restartGameFlag && game.visitedShop;
    game.restartGameFlag = false;
    // Until the shop was seen once, every run leads there.
    if (!game.visitedShop) game.doShop = true;
    game.director.load(again ? 'LevelGame' : 'LevelHome');
  }

  // The guided first run

  /** Goes on to the next stage; a panel that has only just appeared isn't passed over. */
  doNextTutorialStage(): boolean {
    const waits = PANELS.has(this.tutorialStage);
    // Returning false also makes _allowed() refuse the command, so a key pressed just as a panel
    // appears is ignored.
    if (waits && clock.now - this.tutorialPausedTime < PANEL_WAIT) return false;
    this.tutorialStage++;
    this.tutorialPausedTime = clock.now;
    const panel = PANELS.get(this.tutorialStage);
    if (panel) {
      this.tutorialPauseMode = true;
      this.ui.showTutorialUI(game.input.mobile ? panel.mobile : panel.other);
      return true;
    }
    this.tutorialPauseMode = false;
    this.ui.hideTutorialUI();
    const stop = STOPS.get(this.tutorialStage);
    if (stop === undefined) {
      // With no panel and no stop left, the tutorial is over. The mode must be off before the move
      // to the right, or _allowed() would refuse it.
      this.tutorialMode = false;
      this.characterMoveRight();
    } else this.tutorialStopDistance = stop;
    return true;
  }
}

/** Removes killed entries in place. */
function dropKilled(list: { killed: boolean }[]) {
  // kept never runs ahead of index, so an entry is overwritten only after it was read. Order is
  // preserved, and the array stays the same object for those who hold it.
  let kept = 0;
  for (let index = 0; index < list.length; index++) if (!list[index].killed) list[kept++] = list[index];
  list.length = kept;
}
