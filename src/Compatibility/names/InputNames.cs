using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older names for the fight's input.</summary>
public static class InputNames
{
    extension(BasicGesturesSample hands)
    {
        public SwipeInputBuffer m_swipeInputBuffer => hands.Fight.Input;
        public bool m_shouldRecordTap { get => hands.Fight.Input.ShouldBlockInput; set => hands.Fight.Input.ShouldBlockInput = value; }
        public bool ShouldRecordTap { get => hands.m_shouldRecordTap; set => hands.m_shouldRecordTap = value; }
        /// <summary>A click counts as soon as it begins.</summary>
        public bool IsLongTap => App.Current.Input.Touches.Count == 1;
        public bool IsDualLongTap => hands.Fight.Input.HoldsGuard;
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

    extension(CustomTreeStructure it)
    {
        public List<CustomTreeStructure>? Children => it.m_childrenList;
        public bool HasChildren => it.m_childrenList is { Count: > 0 };
        public bool HasParent => it.m_parent != null;
        public CustomTreeStructure? GetParent => it.m_parent;
        public CustomTreeStructure? GetGrandParent => it.m_parent?.m_parent;
        public void SetParent(CustomTreeStructure? parent) => it.m_parent = parent;
        public void SetAllParentsRecursively(CustomTreeStructure node) => it.SetAllParents(node);
        public List<CustomTreeStructure>? GetChildrenForNode(CustomTreeStructure? node) => node?.m_childrenList;
        public CustomTreeStructure? GetParentForNode(CustomTreeStructure? node) => node?.m_parent;
        public int GetChildrenCountForNode(CustomTreeStructure? node) => node?.m_childrenList?.Count ?? 0;
        public int GetRecursiveChildrenCountForNode(CustomTreeStructure? node) =>
            it.GetChildrenCountForNode(node) + (node?.m_childrenList?.Sum(it.GetRecursiveChildrenCountForNode) ?? 0);
        /// <summary>The nearest first.</summary>
        public List<CustomTreeStructure> GetAllParentsByName(CustomTreeStructure node) =>
            node.m_parent is { } parent ? [parent, .. it.GetAllParentsByName(parent)] : [];
        public eCharacterState GetActionForNode() => it.CurrentNode.ActionType;
        public bool m_isHighPriority { get => it.IsHighPriority; set => it.IsHighPriority = value; }
        public float m_bloclInputTime { get => it.BloclInputTime; set => it.BloclInputTime = value; }
        public eCharacterState m_actionType { get => it.ActionType; set => it.ActionType = value; }
        public string m_QTevent { get => it.QTevent; set => it.QTevent = value; }
        public SwipeDirection m_swipeDirection { get => it.SwipeDirection; set => it.SwipeDirection = value; }
        public int GetChildrenCount(CustomTreeStructure? node) => it.GetChildrenCountForNode(node);
        public int GetAllChildrenCount(CustomTreeStructure? node) => it.GetRecursiveChildrenCountForNode(node);
        public string GetAllParents(CustomTreeStructure node) => string.Concat(it.GetAllParentsByName(node).Select(parent => parent.name + ","));
        public eCharacterState GetActionForNode(CustomTreeStructure? node) => node?.ActionType ?? eCharacterState.None;
    }

    extension(QTEventManager events)
    {
        public static QTEventManager Instance => TagTeamController.Instance_TagteamController!.QuickTime;
        public static void Init() { }       // each fight has its own
        public ref AnimationController m_animController => ref events.Robot;
        public bool m_isActive => events.IsActive;
        public float m_inputPercentage { get => events.InputPercentage; set => events.InputPercentage = value; }
        public QTEAnalyser m_QTEAnalyser => events.QTEventAnalyser;
        public void ForceStopQTE() { }
        public bool Result => !events.IsActive && events.IsFull;

        /// <summary>Chooses the event that Init prepares.</summary>
        public QTEStructure? RequestQTE(string key)
        {
            QTEStructure? found = events.Fight.IsDecided ? null : events.QTEventAnalyser.RequestQTE(key);
            if (found != null)
                Attached.Set(events, found);
            return found;
        }

        /// <param name="lifeTime">In seconds; -1: as long as its definition says.</param>
        public void Init(float clipLength, float lifeTime, int requiredInputs)
        {
            if (Attached.Get<QTEStructure?>(events, null, "RequestQTE") is not { } asked)
                return;

            events.Robot ??= events.Fight.Players.Fighter;
            events.Prepare(asked, clipLength, lifeTime == -1 ? null : lifeTime);
            events.IsSingleInput = requiredInputs == 1;
            events.Drain = 0;
        }

        public void InitProgressDepletion(bool on, float rate) => events.Drain = on ? rate : 0;
        public void Reset() => (events.IsActive, events.InputPercentage, events.Drain) = (true, 0, 0);
        public void CalculateProgressDepletion() => events.InputPercentage = Math.Max(0, events.InputPercentage - events.Drain);

        public void CalculateInputs()
        {
            if (events.IsFull)
                events.ExitQTE();
        }
    }

    extension(SwipeInputBuffer input)
    {
        public AnimationController m_animController => input.Fight.Players.Fighter;
        public BasicGesturesSample? m_basicGestureSample => Node.Named("Gesture Input Handler")?.Get<BasicGesturesSample>();
        public bool ShouldBlockInput { get => input.State == InputState.Closed; set => input.Switch(InputState.Closed, value); }
        public bool ShouldLockBuffer { get => input.State == InputState.Event; set => input.Switch(InputState.Event, value); }
        public bool ShouldRecordTap { get => input.ShouldBlockInput; set => input.ShouldBlockInput = value; }
        public bool m_shouldBlockInput { get => input.ShouldBlockInput; set => input.ShouldBlockInput = value; }
        public bool m_shouldLockBuffer { get => input.ShouldLockBuffer; set => input.ShouldLockBuffer = value; }
        public void BlockInputs(float seconds) => input.Close(seconds);
        public void ClearAndBlockAllInputs(float seconds) => input.Close(seconds);
        public void UnBlockInput() => input.Open();
        public void ClearInputBuffer() => input.Tree.SetCurrentNode(input.Tree);
        public void PushInput() => input.Waiting.Add(new(input.Tree.CurrentNode, Clock.Real.Now));
        public void InitMembers() => input.Drop();
        public void TransmitInputToPlayer(SwipeDirection code) => input.Fight.QuickTime.ReceiveInputs(code);

        /// <summary>The guard, while it is held.</summary>
        public CustomQueueStructure PrimaryBuffer => input.HoldsGuard ? new(5) { new() { SwipeDirection = SwipeDirection.LongTap, ActionType = eCharacterState.UpperBlock } } : new(5);

        /// <summary>A copy of the blows that wait.</summary>
        public CustomQueueStructure SecondaryBuffer
        {
            get
            {
                CustomQueueStructure blows = new(10);
                input.Waiting.ForEach(press => blows.Enqueue(press.Blow));
                return blows;
            }
        }

        public void ClearBufferQueues() => input.Waiting.Clear();

        void Switch(InputState state, bool on) => input.State = on ? state : input.State == state ? InputState.Open : input.State;
        public bool IsLongTap => input.m_basicGestureSample?.IsLongTap == true;
        public bool IsDualLongTap => input.m_basicGestureSample?.IsDualLongTap == true;
        public bool IsTap => input.m_basicGestureSample?.IsTap == true;
        public bool IsSwipe => input.m_basicGestureSample?.IsSwipe == true;
    }

    public static void AddQTE(this QTEAnalyser it, QTEStructure qte)
    {
        if (qte.m_QTEKey is not ("" or QTEStructure.NoEvent))
            it.m_QTECollectoin.Add(qte.m_QTEKey, qte);
    }

    public static List<string> GetAllChildrenInputNames(this InputTreeLoader it, string node) => it.GetAllChildrenNodeNamesList(node + "/Children");
    extension(QTEManager) { public static QTEManager? GetInstance() => QTEManager.Instance; }
}

/// <summary>Only the quick-time events of specials.</summary>
sealed class EventsOfSpecials
{
    public Action<eQTEType>? Started;
    public Action<string>? Stopped;

    public EventsOfSpecials()
    {
        QTEventManager.OnQTEStarted += _ =>
        {
            if (Attacker is { } robot)
                Started?.Invoke(robot.IsPlayers ? eQTEType.DAMAGE_QTE : eQTEType.DEFENCE_QTE);
        };
        QTEventManager.OnQTEStopped += key =>
        {
            if (Attacker != null)
                Stopped?.Invoke(key);
        };
    }

    static AnimationController? Attacker => QTEventManager.Instance.Robot is { } robot && robot.state.IsSpecial() ? robot : null;
}
