namespace Clankdown.Compatibility;

/// <summary>A camera that also knows taps and pinches: turns the touches of each step into one state.</summary>
public class SwipeController : DealerCameraController
{
    const float ZoomShare = 0.04f, TapsTogether = 0.5f;

    double _tapped = double.NegativeInfinity;
    bool _isDouble;                     // the touch follows a tap at once
    bool _wasRightDown;
    float TapTimer, _pinchEndTimerValue;

    /// <summary>The gesture in this step. END_SWIPE, TAP and PINCH_END last for one step.</summary>
    public eSwipeState SwipeState { get; set; }
    /// <summary>The movement of the finger since the last step.</summary>
    public Vector2 m_Vect2_SwipePositionDelta { get; private set; }
    /// <summary>The distance between the fingers when the zoom last changed.</summary>
    public Vector2 m_Vect2_PinchSeparationStart { get; private set; }
    /// <summary>The longest touch that is a tap.</summary>
    public float MaxTapDuration { get; set; } = 0.2f;
    /// <summary>The seconds after a pinch in which a touch does not count as a tap.</summary>
    public float m_fPinchEndTimerMax { get; set; } = 2;
    static float ZoomThreshold => Screen.Size.X * ZoomShare;

    protected override void OnStep()
    {
        if (IsSwipeControllerEnabled)
            ProcessInputForSwipe();
    }

    protected void ProcessInputForSwipe()
    {
        if (SwipeState is eSwipeState.END_SWIPE or eSwipeState.TAP or eSwipeState.PINCH_END)
            SwipeState = eSwipeState.NO_INPUT;
        _pinchEndTimerValue = Math.Max(0, _pinchEndTimerValue - Clock.Game.Step);

        Touch? left = App.Current.Input.Touch, right = RightButton();
        if (left == null && right == null)
            return;

        Touch? first = Inside(left), second = Inside(right);
        if (first is { } one && second is { } other)
            HandlePinchProcessing(one, other);
        else if ((first ?? second) is { } single)
            HandleSwipeProcessing(single);
        else
            HandleNoTouchInput();
    }

    Touch? Inside(Touch? touch) => touch is { Position: var at } && CheckInputInRange(at.X, at.Y) ? touch : null;

    /// <summary>With a mouse, the right button is the second finger.</summary>
    Touch? RightButton()
    {
        Input input = App.Current.Input;
        bool wasDown = _wasRightDown, isDown = _wasRightDown = input.IsRightDown;
        if (!wasDown && !isDown)
            return null;
        return new(input.Pointer, default, !isDown ? TouchPhase.Ended : wasDown ? TouchPhase.Still : TouchPhase.Began);
    }

    void HandleSwipeProcessing(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            if (SwipeState is not (eSwipeState.NO_INPUT or eSwipeState.PINCH_END))
                return;

            Begin();
            TapTimer = 0;
            _isDouble = Clock.Real.Since(_tapped) < TapsTogether;
        }
        else if (touch.Phase == TouchPhase.Ended)
        {
            if (SwipeState is not (eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE))
                return;

            Follow(touch);
            bool isTap = TapTimer <= MaxTapDuration && _pinchEndTimerValue <= 0 && !_isDouble;
            _tapped = Clock.Real.Now;
            SwipeState = isTap ? eSwipeState.TAP : eSwipeState.END_SWIPE;
            TapTimer = 0;
        }
        else if (SwipeState is eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE)
        {
            Follow(touch);
            SwipeState = eSwipeState.IN_SWIPE;
            TapTimer += Clock.Game.Step;
        }
        else if (SwipeState != eSwipeState.PINCH_START)
        {
            Begin();
        }
    }

    void HandlePinchProcessing(Touch first, Touch second)
    {
        if (first.Phase == TouchPhase.Ended || second.Phase == TouchPhase.Ended)
        {
            SwipeState = eSwipeState.PINCH_END;
            _pinchEndTimerValue = m_fPinchEndTimerMax;
            m_Vect2_PinchSeparationStart = default;
            return;
        }
        Vector2 apart = second.Position - first.Position;
        bool isNew = second.Phase == TouchPhase.Began;
        if (SwipeState == eSwipeState.IN_SWIPE || isNew && SwipeState is eSwipeState.NO_INPUT or eSwipeState.START_SWIPE)
        {
            SwipeState = eSwipeState.PINCH_START;
            m_Vect2_PinchSeparationStart = apart;
        }
        if (isNew || SwipeState is < eSwipeState.PINCH_START or > eSwipeState.PINCH_ZOOM_IN)
            return;

        float change = apart.Length() - m_Vect2_PinchSeparationStart.Length();
        if (MathF.Abs(change) <= ZoomThreshold)
        {
            SwipeState = eSwipeState.PINCH_CONTINUE;
            return;
        }
        SwipeState = change > 0 ? eSwipeState.PINCH_ZOOM_OUT : eSwipeState.PINCH_ZOOM_IN;
        m_Vect2_PinchSeparationStart = apart;
    }

    void HandleNoTouchInput()
    {
        ForgetSwipe();
        m_Vect2_PinchSeparationStart = default;
        SwipeState = eSwipeState.NO_INPUT;
    }

    void Begin()
    {
        SwipeState = eSwipeState.START_SWIPE;
        ForgetSwipe();
    }

    void ForgetSwipe() => m_Vect2_SwipePositionDelta = default;

    void Follow(Touch touch) => m_Vect2_SwipePositionDelta = touch.Delta;
}

/// <summary>What the fingers on the menu's 3D scene do in this step.</summary>
public enum eSwipeState { NO_INPUT, START_SWIPE, IN_SWIPE, END_SWIPE, TAP, PINCH_START, PINCH_CONTINUE, PINCH_ZOOM_OUT, PINCH_ZOOM_IN, PINCH_END }
