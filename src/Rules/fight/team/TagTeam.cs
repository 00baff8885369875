namespace Clankdown.Rules;

/// <summary>One side of a fight: its robots, which of them is in the ring, and how long it may not tag again.</summary>
sealed class TagTeam
{
    /// <summary>The robots in their order.</summary>
    public readonly List<RobotData> Robots = [];

    public TagTeam Rivals = null!;

    /// <summary>Places of the robot in the ring and of the one that left it last; -1: nobody yet.</summary>
    public int Current = -1, Previous = -1;

    /// <summary>Real seconds.</summary>
    public float LockSeconds;

    /// <summary>When the lock was counted last. Time in which nobody counts it passes all the same.</summary>
    public double LockCountedAt;

    public RobotData InRing => Robots[Current];

    public bool IsLocked => LockSeconds > 0;

    /// <summary>Somebody on the bench can still fight.</summary>
    public bool HasRelief
    {
        get
        {
            for (int i = 0; i < Robots.Count; i++)
                if (i != Current && Robots[i].IsAlive)
                    return true;
            return false;
        }
    }

    public bool IsBeaten => !HasRelief && (Current < 0 || !InRing.IsAlive);

    /// <summary>The robot in the ring does nothing that a tag would break off, and its rival nothing that it would spoil.</summary>
    public bool IsIdle
    {
        get
        {
            (AnimationController own, AnimationController rival) = (InRing.m_acRobot, Rivals.InRing.m_acRobot);
            return own.bIsReadyToAct && !own.state.IsHitReaction() && !own.state.IsSpecialReaction() && !own.state.IsBlow()
                && !rival.state.IsOfSpecial() && !(rival.state.IsHeavy() && rival.BlowGiven.IsComing);
        }
    }

    public void Enter(int index) => (Previous, Current) = (Current, index);

    public void Lock(float seconds) => (LockSeconds, LockCountedAt) = (seconds, Clock.Real.Now);

    /// <summary>True in the moment in which the lock ends.</summary>
    public bool CountLock()
    {
        if (!IsLocked)
            return false;

        double now = Clock.Real.Now;
        LockSeconds -= (float)(now - LockCountedAt);
        LockCountedAt = now;
        return !IsLocked;
    }

    public void Unlock() => (LockSeconds, LockCountedAt) = (0, 0);
}
