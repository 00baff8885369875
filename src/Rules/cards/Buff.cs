namespace Clankdown.Rules;

/// <summary>A buff: its row in the table, or one that a place in the team brought into the fight.</summary>
public sealed class Buff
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

    const string UsualColor = "#00FFFF";

    public eBuffs m_eBuffType = eBuffs.NONE;

    /// <summary>A fraction: 0.2 for a fifth.</summary>
    public float m_fAffectpercentage;

    /// <summary>Duration in seconds; 0 works at once.</summary>
    public float m_fActiveTime;

    public float m_fCurrentTime;
    public string buffColor = UsualColor;
    public int m_iIndex = -1;
    public BuffState state = BuffState.None;

    /// <summary>What it does, for <see cref="Texts.Say"/>: {0} is how much, in per cent, {1} for how many seconds.</summary>
    public string Term => $"{m_eBuffType}_desc|{Texts.Number(m_fAffectpercentage * 100)}|{Texts.Number(m_fActiveTime)}";

    public bool isThisTimeBase => m_fActiveTime > 0;
    public bool IsActive => m_eBuffType != eBuffs.NONE && state == BuffState.Active;

    public void UpdateBuffInfo(eBuffs type, float fraction, float seconds, int index)
    {
        m_eBuffType = type;
        m_fAffectpercentage = fraction;
        m_fActiveTime = seconds;
        m_iIndex = index;
        state = BuffState.Ideal;
    }

    internal void Step(float seconds)
    {
        if (!IsActive || !isThisTimeBase)
            return;

        m_fCurrentTime += seconds;
        if (m_fCurrentTime >= m_fActiveTime)
            state = BuffState.Completed;
    }
}
