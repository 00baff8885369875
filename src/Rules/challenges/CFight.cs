namespace Clankdown.Rules;

/// <summary>One fight of a challenge.</summary>
/// <param name="number">Its place in the challenge, counted from 0.</param>
public sealed class CFight(CChallenge challenge, int number) : StructFightInfo
{
    const int RewardSlots = 3, FirstReward = 4, RewardFields = 5;
    const int FirstRival = 21, RivalFields = 13;

    public string m_skey = "", m_gameModifierTextId = "";
    public GameModifier m_gameModifier = new();
    public List<CReward> m_rewards = [];
    public eArena m_SArena;

    /// <summary>The energy that each robot of the team pays.</summary>
    public int m_BatteryRequired;

    public CChallenge Challenge { get; } = challenge;
    public int Number { get; } = number;

    public int m_iNoOfRewards => m_rewards.Count;

    /// <summary>The fight as the player can enter it.</summary>
    public ChosenFight MakeFight() => new(eGameModes.CHALLENGES, [m_gameModifier])
    {
        Arena = m_SArena,
        Info = this,
        Difficulty = (eTiers)Career.Reached.Works,
        Teams = [.. Challenge.m_fights.Skip(Number).Select(next => next.MakeTeam())],
    };

    /// <summary>False if the fight is invalid.</summary>
    public bool Read(TableRow row)
    {
        (m_skey, m_gameModifierTextId) = (row[0], row[2]);
        row.Int(19, "experience", out m_iMaxXPGainInFight);
        row.Int(20, "coins", out m_iCoinsGain);
        row.Int(61, "battery", out m_BatteryRequired);
        return row.Enum(1, "rule", out m_gameModifier.gameModifier)
            & row.Float(3, "figure of the rule", out m_gameModifier.param) & row.Enum(60, "arena", out m_SArena)
            & ReadRewards(row) & ReadRivals(row);
    }

    /// <summary>Whether the player has won this reward.</summary>
    public bool IsWon(int reward) => ChallengePrefs.HasPlayerWonRewardFor(Challenge.m_skey, Number, reward);

    /// <summary>Whether the player has broken the rule, and so gets no rewards. Some rules cannot be enforced in the ring, only judged afterwards.</summary>
    public bool IsRuleBroken(FightAnalysisData fight) => fight.End == FightEnd.TimeUp || m_gameModifier.gameModifier switch
    {
        eGameModifiers.NO_SPECIAL_POWER => fight.Specials > 0,
        eGameModifiers.DEFEAT_ENEMY_IN_SEC => fight.m_fFightTime > m_gameModifier.param,
        _ => false,
    };

    public string GetFightModifierText() =>
        m_gameModifier.param == 0 ? Texts.Of(m_gameModifierTextId) : Texts.Say($"{m_gameModifierTextId}|{m_gameModifier.param}");

    bool ReadRewards(TableRow row)
    {
        bool isGood = true;
        for (int slot = 0; slot < RewardSlots; slot++)
        {
            int field = FirstReward + slot * RewardFields;
            if (row[field] == nameof(eRewardConditions.NONE))
                continue;
            CReward reward = new();
            isGood &= reward.Read(row, field);
            m_rewards.Add(reward);
        }
        return isGood && (m_rewards.Count > 0 || row.Fail("rewards", "are missing: a fight is passed by its first one"));
    }

    bool ReadRivals(TableRow row)
    {
        bool isGood = true;
        for (int slot = 0; slot < Garage.TeamSize; slot++)
        {
            int field = FirstRival + slot * RivalFields;
            if (row[field] == nameof(eRobotCardName.none))
                continue;
            StructOpponenetRobotInfo rival = new();
            isGood &= rival.Read(row, field);
            m_ListOpponenetRobotInfo.Add(rival);
        }
        return isGood && (m_iNoOfOpponents > 0 || row.Fail("rivals", "are missing"));
    }
}
