/*
 * Shifts a row sideways with the finger and draws the action that lies behind it, which runs if
 * the finger lifts far enough out. Moves go from followFinger to `slide`, which writes the
 * transform straight to the element and sets React state only when the opening changes. A release
 * works out the opening from the last move, starts the way back and then runs the action. Until
 * that way back has ended no new touch is taken, and the action stays drawn behind the row.
 */
import {
  cloneElement,
  type ReactElement,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { hapticFeedback } from '../../core/shell/shell'
import { classNames } from '../kit/base/class-names'
import { playKeyframes } from './animate'
import { followFinger } from './follow-finger'
import { EdgeGestureZone } from './gesture'
import './Swipeable.css'
import type { SwipeableActionProps } from './SwipeableAction'

type Action = ReactElement<SwipeableActionProps>

interface SwipeableProps {
  children: ReactElement
  /** The row comes standing open and closes by itself, so that people see that it slides. */
  demo?: boolean
  /** A finger that goes right uncovers the left ones; when it goes far, the second. */
  leftAction?: Action
  leftActionLevel2?: Action
  rightAction?: Action
  rightActionLevel2?: Action
}

/** What lies open behind the row. */
interface Opening {
  side: 'left' | 'right'
  /**
   * More than 200 px out, on a side that has a second action; that one then replaces the first.
   */
  isFull: boolean
  /** The action runs when the finger lifts here. */
  isArmed: boolean
}

const SwipeActivationDistance = 70
const SwipeFullDistance = 200
const DEMO_DISTANCE = 160
const DEMO_DURATION = 2000

/** A row that slides aside under the finger, and uncovers what can be done with it. */
export function Swipeable({
  children,
  demo = false,
  leftAction,
  leftActionLevel2,
  rightAction,
  rightActionLevel2,
}: SwipeableProps) {
  const rowRef = useRef<HTMLDivElement>(null)
  const moverRef = useRef<HTMLDivElement>(null)
  // Refuses touches during the way back; otherwise its end would clear the opening that a new
  // swipe had just made.
  const isReturning = useRef(false)
  /** As `opening`, but current: a finger can lift before React has drawn its last move. */
  const lastOpening = useRef<Opening>(undefined)
  const [opening, setOpening] = useState<Opening>()

  // The nearer action comes first, the farther one second; findAction and findOpening both count
  // on this order.
  const actions = { left: [leftAction, leftActionLevel2], right: [rightAction, rightActionLevel2] }
  const findAction = ({ side, isFull }: Opening) => actions[side][isFull ? 1 : 0]
  const action = opening && findAction(opening)

  // With two left actions, 69 gives an unarmed opening, 150 an armed one and 201 a full one. A
  // side without a first action does not open, even if it has a second. As an effect event it sees
  // the current actions, though the touch listeners are not bound anew when these change.
  const findOpening = useEffectEvent((dx: number): Opening | undefined => {
    const side = dx > 0 ? 'left' : 'right'
    const [near, far] = actions[side]
    if (!near || dx === 0) return undefined
    const distance = Math.abs(dx)
    return {
      side,
      isFull: far !== undefined && distance > SwipeFullDistance,
      isArmed: distance >= SwipeActivationDistance,
    }
  })

  function show(next: Opening | undefined) {
    lastOpening.current = next
    setOpening(next)
  }

  const slide = useEffectEvent((dx: number) => {
    const last = lastOpening.current
    const next = findOpening(dx)
    // Towards a side that has no action the row stays in its place.
    moveTo(moverRef.current, next ? dx : 0)
    if (isSame(next, last)) return
    // Reached only when the opening has changed, so it ticks on passing 70 px outwards and 200 px
    // either way, but not on falling below 70 px.
    if (next?.isArmed) hapticFeedback()
    show(next)
  })

  const springBack = useEffectEvent(() => {
    const mover = moverRef.current
    // No transform means that the row is already in its place and there is nothing to play.
    if (!mover?.style.transform) return
    isReturning.current = true
    const { transform } = mover.style
    // The inline style is cleared first and the animation starts from the remembered transform, so
    // the row rests in its place once the animation no longer applies.
    moveTo(mover, 0)
    const way = playKeyframes(mover, [{ transform }, { transform: 'none' }], {
      duration: 200,
      easing: 'ease-in-out',
    })
    // A cancelled animation has to count as ended too, or the row would go on refusing touches.
    way.onfinish = way.oncancel = () => {
      isReturning.current = false
      show(undefined)
    }
  })

  const run = useEffectEvent((opened: Opening) => findAction(opened)?.props.onSwipe())

  // A boolean, so that new action elements at each render do not bind the listeners again.
  const canSlide = Boolean(leftAction ?? rightAction)
  useEffect(() => {
    if (!rowRef.current || !canSlide) return
    return followFinger(rowRef.current, {
      canStart: ({ clientX }) => clientX > EdgeGestureZone && !isReturning.current,
      begins: (direction) => direction === 'horizontal',
      onMove: ({ dx }) => slide(dx),
      onRelease({ dx }) {
        const opened = findOpening(dx)
        // The row is on its way back before the action runs, so an action that throws does not
        // leave it standing aside.
        springBack()
        if (opened?.isArmed) run(opened)
      },
      onCancel: springBack,
    }).stop
  }, [canSlide])

  // Before the row is seen for the first time.
  useLayoutEffect(() => {
    if (!demo) return
    moveTo(moverRef.current, DEMO_DISTANCE)
    // Unarmed although 160 px is past the limit, so the action shows without its active look.
    setOpening({ side: 'left', isFull: false, isArmed: false })
    const timer = setTimeout(springBack, DEMO_DURATION)
    return () => clearTimeout(timer)
  }, [demo])

  return (
    <div
      ref={rowRef}
      className={classNames(
        'Swipeable',
        opening && 'Swipeable--swiping',
        opening?.isArmed && `Swipeable--active-${action?.props.activeColor ?? 'accent'}`,
      )}
    >
      {action && cloneElement(action, { active: opening.isArmed, alignRight: opening.side === 'right' })}
      <div ref={moverRef} className="Swipeable__mover">
        {children}
      </div>
    </div>
  )
}

function moveTo(mover: HTMLElement | null, x: number) {
  if (!mover) return
  // Zero removes the transform instead of writing `translateX(0)`; springBack takes an empty one
  // to mean that the row is in place.
  mover.style.transform = x ? `translateX(${x}px)` : ''
  mover.style.willChange = x ? 'transform' : ''
}

/**
 * Compares by content, since findOpening makes a new object for each move. Two missing openings
 * are the same.
 */
function isSame(one: Opening | undefined, other: Opening | undefined): boolean {
  return one?.side === other?.side && one?.isFull === other?.isFull && one?.isArmed === other?.isArmed
}
