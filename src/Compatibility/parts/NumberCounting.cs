namespace Clankdown.Compatibility;

/// <summary>Counts up or down to a number in the label beside it: in steps that suit the distance, or in a fixed time.</summary>
public sealed class NumberCounting : Component
{
    /// <summary>How large the steps are, depending on what is left to count.</summary>
    static readonly (int Above, int Step)[] Steps = [(500_000, 10_000), (250_000, 5_000), (25_000, 1_000), (5_000, 500), (500, 100)];

    Label? m_compSpriteText;
    int m_iCurrentNumber, m_iMaxNumber;

    /// <summary>Numbers a step; a second, if it counts in a fixed time.</summary>
    public int m_iChangingFactor { get; set; } = 10;

    public bool countInTime { get; set; }

    public float timeInSeconds { get; set; } = 2;

    /// <summary>Setting it jumps there.</summary>
    public int CurrentNumber
    {
        get => m_iCurrentNumber;
        set
        {
            m_iCurrentNumber = value;
            Show();
        }
    }

    /// <summary>Where it counts to.</summary>
    public int MaxNumber
    {
        set
        {
            m_iMaxNumber = value;
            long distance = Math.Abs((long)value - m_iCurrentNumber);
            m_iChangingFactor = countInTime ? (int)(distance / timeInSeconds) : StepFor(distance);
            Show();
        }
    }

    protected override void OnCreate() => m_compSpriteText = Node.Get<Label>();

    protected override void OnStep()
    {
        if (m_iCurrentNumber == m_iMaxNumber)
            return;

        long changeFactor = countInTime ? (long)(Clock.Game.Step * m_iChangingFactor) : m_iChangingFactor;
        CurrentNumber = (int)(m_iCurrentNumber < m_iMaxNumber
            ? Math.Min(m_iCurrentNumber + changeFactor, m_iMaxNumber)
            : Math.Max(m_iCurrentNumber - changeFactor, m_iMaxNumber));
    }

    /// <summary>A short way leaves the step as it was.</summary>
    int StepFor(long distance)
    {
        foreach ((int above, int step) in Steps)
            if (distance > above)
                return step;
        return m_iChangingFactor;
    }

    void Show() => m_compSpriteText?.Text = $"{m_iCurrentNumber}";
}
