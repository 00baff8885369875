namespace Clankdown.Rules;

/// <summary>A ladder of fights in one arena, under its own rules.</summary>
public sealed class StructLadderInfo
{
    public eLadders m_iLadderNumber;
    public int m_iNoOfFights;
    public int m_iEnergyCost;
    public int m_iBonousCoins;
    public eRobotCardName m_eMiniBossName = eRobotCardName.none;
    public eArena m_eArena;
    public GameModifier? m_gameModifier_1;
    public GameModifier? m_gameModifier_2;
    public GameModifier? m_gameModifier_3;
    public List<StructFightInfo> m_ListFightInfo = [];

    public IEnumerable<GameModifier> Modifiers => new[] { m_gameModifier_1, m_gameModifier_2, m_gameModifier_3 }.OfType<GameModifier>();

    public override string ToString() =>
        $"m_iLadderNumber {m_iLadderNumber} m_iNoOfFights {m_iNoOfFights} m_iEnergyCost {m_iEnergyCost} m_eMiniBossName {m_eMiniBossName} m_iBonousCoins {m_iBonousCoins} "
        + $"m_eArena {m_eArena} m_gameModifier_1 {m_gameModifier_1} m_gameModifier_2 {m_gameModifier_2} m_gameModifier_3 {m_gameModifier_3} \n"
        + string.Concat(m_ListFightInfo.Select(fight => fight + "\n"));
}

/// <summary>Ladders of a tier.</summary>
public enum eLadders
{
    INVALID_INDEX = -1,
    ANY_LADDER = -1,
    Ladder_1,
    Ladder_2,
    Ladder_3,
    Ladder_4,
    Ladder_5,
    Ladder_6,
    Ladder_7,
    Ladder_8,
    MAX_LADDERS,
}
