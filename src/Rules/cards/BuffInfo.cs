namespace Clankdown.Rules;

/// <summary>What a buff does: a row of buffs.csv.</summary>
/// <param name="m_fAffectpercentage">A fraction: 0.2 for a fifth.</param>
/// <param name="m_fActiveTime">Its seconds; 0: it works at once.</param>
public sealed record BuffInfo(eBuffs m_eBuffType, float m_fAffectpercentage, float m_fActiveTime, Rgb Colour)
{
    public bool isThisTimeBase => m_fActiveTime > 0;

    /// <summary>What it does, for <see cref="Texts.Say"/>: {0} is how much, in per cent, {1} for how many seconds.</summary>
    public string Term => $"{m_eBuffType}_desc|{Texts.Number(m_fAffectpercentage * 100)}|{Texts.Number(m_fActiveTime)}";
}
