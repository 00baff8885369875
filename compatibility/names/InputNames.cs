namespace Clankdown.Compatibility;

/// <summary>Older names for the fight's input.</summary>
public static class InputNames
{
    /// <summary>The key for moves without a quick-time event.</summary>
    internal const string NoEvent = "None";

    extension(BasicGesturesSample hands)
    {
        public SwipeInputBuffer m_swipeInputBuffer => Fights.Running!.Input;
        public bool m_shouldRecordTap { get => Fights.Running!.Input.ShouldBlockInput; set => Fights.Running!.Input.ShouldBlockInput = value; }
        public bool ShouldRecordTap { get => hands.m_shouldRecordTap; set => hands.m_shouldRecordTap = value; }
        /// <summary>A click counts as soon as it begins.</summary>
        public bool IsLongTap => App.Current.Input.Touch != null;
        public bool IsDualLongTap => Fights.Running!.Input.HoldsGuard;
        public edragDirection m_localDrag => hands.m_local == 0 ? edragDirection.none : (edragDirection)(hands.m_local - 1);
        public int m_local => hands.Dragged == SwipeDirection.None ? 0 : BitOperations.Log2((uint)hands.Dragged) + 1;
        public int dragFingerIndex => hands.m_local == 0 ? -1 : 0;
        public void OnLongPress(Node? selection) { }
        public void OnSwipe(Drag swipe) { }
        public bool IsDoupleTap => false;
        public bool IsDoubleSwipe => false;
        public void OnDoubleSwipe(Drag swipe) { }
        public string GetHelpText() => "";
        public float NormalizeAngle360(float angle) => (angle % 360 + 360) % 360;
        public bool IsTap => false;
        public bool IsSwipe => false;

        public swipeDir GetSwipeDirection(Vector2 way) =>
            Math.Abs(way.X) > Math.Abs(way.Y) ? way.X > 0 ? swipeDir.Right : swipeDir.Left
            : way.Y > 0 ? swipeDir.Up : swipeDir.Down;

        // free for experiments
        public ref string m_debugText => ref Attached.Value<string>("");
        public ref Node? doubleTapObject => ref Attached.Value<Node?>();
        public ref Node? dragObject => ref Attached.Value<Node?>();
    }

    /// <summary>A quick-time event. Settings that the game does not need can be kept here.</summary>
    extension(QTEStructure it)
    {
        public string m_depletionStatus { get => Attached.Get(it, "NO"); set => Attached.Set(it, value); }
        public float m_depletionRate { get => Attached.Get(it, 0f); set => Attached.Set(it, value); }
        public float m_timeToInit { get => Attached.Get(it, 0f); set => Attached.Set(it, value); }
        public string m_curveType { get => Attached.Get(it, it.m_swipeDirection == SwipeDirection.Tap ? "Tap" : "Swipe"); set => Attached.Set(it, value); }
    }

    /// <summary>Directions that no swipe has, and the guard: today, HoldsGuard says whether it is held.</summary>
    extension(SwipeDirection)
    {
        public static SwipeDirection LongTap => (SwipeDirection)512;
        public static SwipeDirection LongTapRelease => (SwipeDirection)1024;
        public static SwipeDirection Cross => SwipeDirection.Horizontal | SwipeDirection.Vertical;
        public static SwipeDirection UpperLeftDiagonal => (SwipeDirection)16;
        public static SwipeDirection UpperRightDiagonal => (SwipeDirection)32;
        public static SwipeDirection UpperDiagonals => (SwipeDirection)48;
        public static SwipeDirection LowerRightDiagonal => (SwipeDirection)64;
        public static SwipeDirection LowerLeftDiagonal => (SwipeDirection)128;
        public static SwipeDirection LowerDiagonals => (SwipeDirection)192;
        public static SwipeDirection Diagonals => (SwipeDirection)240;
        public static SwipeDirection All => (SwipeDirection)255;
    }

    extension(QTEventManager events)
    {
        public static QTEventManager Instance => Fights.Running!.QuickTime;
        public static void Init() { }       // each fight has its own
        public ref AnimationController m_animController => ref events.Robot;
        public bool m_isActive => events.IsActive;
        public float m_inputPercentage { get => events.InputPercentage; set => events.InputPercentage = value; }
        public QTEAnalyser m_QTEAnalyser => new(events.All);
        public void ForceStopQTE() { }
        public bool Result => !events.IsActive && events.IsFull;

        /// <summary>Chooses the event that Init prepares.</summary>
        public QTEStructure? RequestQTE(string key)
        {
            QTEStructure? found = Fights.Running!.IsDecided ? null : events.All.GetValueOrDefault(key);
            if (found != null)
                Attached.Set(events, found);
            return found;
        }

        /// <summary>It begins at once, and one that a single input fills is known by its step.</summary>
        /// <param name="lifeTime">In seconds; -1: as long as its definition says.</param>
        public void Init(float clipLength, float lifeTime, int requiredInputs)
        {
            if (Attached.Get<QTEStructure?>(events, null, "RequestQTE") is { } asked)
                events.Begin(events.Robot ?? Fights.Running!.Players.Fighter, asked.m_QTEKey, lifeTime == -1 ? null : lifeTime);
        }

        /// <summary>How much each call of CalculateProgressDepletion takes from the bar.</summary>
        public void InitProgressDepletion(bool on, float rate) => Attached.Set(events, on ? rate : 0);
        public void CalculateProgressDepletion() =>
            events.InputPercentage = Math.Max(0, events.InputPercentage - Attached.Get(events, 0f, "InitProgressDepletion"));
        public void Reset()
        {
            events.InputPercentage = 0;
            events.InitProgressDepletion(false, 0);
        }

        public void CalculateInputs()
        {
            if (events.IsFull)
                events.ExitQTE();
        }
    }

    extension(SwipeInputBuffer input)
    {
        public AnimationController m_animController => Fights.Running!.Players.Fighter;
        public BasicGesturesSample? m_basicGestureSample => Node.Named("Gesture Input Handler")?.Get<BasicGesturesSample>();
        public bool ShouldBlockInput
        {
            get => input.IsClosed;
            set
            {
                if (value)
                    input.Close();
                else
                    input.Open();
            }
        }
        public bool ShouldLockBuffer { get => Fights.Running!.QuickTime.IsRunning; set => input.ShouldBlockInput = value; }
        public bool ShouldRecordTap { get => input.ShouldBlockInput; set => input.ShouldBlockInput = value; }
        public bool m_shouldBlockInput { get => input.ShouldBlockInput; set => input.ShouldBlockInput = value; }
        public bool m_shouldLockBuffer { get => input.ShouldLockBuffer; set => input.ShouldLockBuffer = value; }
        public void BlockInputs(float seconds) => input.Close(seconds);
        public void ClearAndBlockAllInputs(float seconds) => input.Close(seconds);
        public void UnBlockInput() => input.Open();
        public void ClearInputBuffer() => input.Last = eCharacterState.None;
        public void PushInput() => input.Waiting.Add(new(input.Last, Clock.Real.Now, IsInCombo: false));
        public void InitMembers() => input.Drop();
        public void TransmitInputToPlayer(SwipeDirection code) => Fights.Running!.QuickTime.ReceiveInputs(code);

        /// <summary>The guard, while it is held.</summary>
        public CustomQueueStructure PrimaryBuffer => input.HoldsGuard ? new(5) { new() { SwipeDirection = SwipeDirection.LongTap, ActionType = eCharacterState.UpperBlock } } : new(5);

        /// <summary>A copy of the blows that wait.</summary>
        public CustomQueueStructure SecondaryBuffer
        {
            get
            {
                CustomQueueStructure blows = new(10);
                input.Waiting.ForEach(press => blows.Enqueue(CustomTreeStructure.Of(press.Blow)));
                return blows;
            }
        }

        public void ClearBufferQueues() => input.Waiting.Clear();

        public bool IsLongTap => input.m_basicGestureSample?.IsLongTap == true;
        public bool IsDualLongTap => input.m_basicGestureSample?.IsDualLongTap == true;
        public bool IsTap => input.m_basicGestureSample?.IsTap == true;
        public bool IsSwipe => input.m_basicGestureSample?.IsSwipe == true;
    }

    public static void AddQTE(this QTEAnalyser it, QTEStructure qte)
    {
        if (qte.m_QTEKey is not ("" or NoEvent))
            it.m_QTECollectoin.Add(qte.m_QTEKey, qte);
    }

    public static List<string> GetAllChildrenInputNames(this InputTreeLoader it, string node) => it.GetAllChildrenNodeNamesList(node + "/Children");
}

/// <summary>Direction of a drag.</summary>
public enum edragDirection { rightDirection, leftDirection, upDirection, downDirection, none, MAX }
