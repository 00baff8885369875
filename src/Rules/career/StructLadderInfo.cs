namespace Clankdown.Rules;

/// <summary>A ladder of fights in one arena, under its own rules: a row of ladders.csv.</summary>
public sealed class StructLadderInfo
{
    public int m_iEnergyCost;
    public int m_iBonousCoins;
    public eArena m_eArena;
    public GameModifier? m_gameModifier_1;
    public GameModifier? m_gameModifier_2;
    public GameModifier? m_gameModifier_3;
    public List<StructFightInfo> m_ListFightInfo = [];

    public int m_iNoOfFights => m_ListFightInfo.Count;
    public int CoinsOfFights => (int)m_ListFightInfo.Sum(fight => (long)fight.m_iCoinsGain);

    public IEnumerable<GameModifier> Modifiers => new[] { m_gameModifier_1, m_gameModifier_2, m_gameModifier_3 }.OfType<GameModifier>();

    public static StructLadderInfo Read(Row row)
    {
        StructLadderInfo ladder = new()
        {
            m_gameModifier_1 = GameModifier.Read(row, "modifier_1", "param_1"),
            m_gameModifier_2 = GameModifier.Read(row, "modifier_2", "param_2"),
            m_gameModifier_3 = GameModifier.Read(row, "modifier_3", "param_3"),
        };
        row.Int("energy_cost", out ladder.m_iEnergyCost);
        row.Int("bonus_coins", out ladder.m_iBonousCoins);
        row.Enum("arena", out ladder.m_eArena);
        foreach (Row fight in Content.Load<DataFile>("tables/fights")?.Rows ?? [])
            if (fight["tier"] == row["tier"] && fight["ladder"] == row["ladder"] && StructFightInfo.Read(fight) is { Rivals.Count: > 0 } read)
                ladder.m_ListFightInfo.Add(read);
        return ladder;
    }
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
