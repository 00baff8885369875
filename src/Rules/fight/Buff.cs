namespace Clankdown.Rules;

/// <summary>A buff that one of the player's robots has in the ring.</summary>
public sealed class Buff(BuffInfo info)
{
    /// <summary>The state of a buff in this fight.</summary>
    public enum BuffState
    {
        None = -1,

        /// <summary>It would have no effect at the moment.</summary>
        Deactive,

        /// <summary>It can be used.</summary>
        Ideal,

        Active,

        /// <summary>It is used up.</summary>
        Completed,
    }

    public BuffInfo Info { get; } = info;

    public BuffState state = BuffState.Ideal;

    /// <summary>For how many seconds it has worked.</summary>
    public float m_fCurrentTime;

    public bool IsActive => state == BuffState.Active;

    internal void Step(float seconds)
    {
        if (!IsActive || !Info.isThisTimeBase)
            return;

        m_fCurrentTime += seconds;
        if (m_fCurrentTime >= Info.m_fActiveTime)
            state = BuffState.Completed;
    }
}
