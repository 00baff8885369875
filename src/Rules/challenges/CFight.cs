namespace Clankdown.Rules;

/// <summary>One fight of a challenge: a row of challenge_fights.csv.</summary>
public sealed class CFight : StructFightInfo
{
    internal const char Open = '0', Won = '1';

    public string m_skey = "";

    /// <summary>Its special rules, each with its number.</summary>
    public OrderedDictionary<SpecialRule, float> Rules = [];

    public List<CReward> m_rewards = [];
    public eArena m_SArena;

    /// <summary>The energy that each robot of the team pays.</summary>
    public int m_BatteryRequired = 2;

    public CFight(CChallenge challenge) => Challenge = challenge;

    public CFight(CChallenge challenge, Row row) : base(row)
    {
        Challenge = challenge;
        m_skey = $"{row["challenge"]}_{row["fight"]}";
        Rules = SpecialRules.Read(row);
        row.Enum("arena", out m_SArena);
        row.Enum("condition_2", out eRewardConditions second);
        row.Enum("condition_3", out eRewardConditions third);
        Gift.Read(row, out Gift reward, "reward_2", "reward_value_2");
        row.Int("digi_1", out int digi);
        row.Int("gold_3", out int gold);
        m_rewards =
        [
            new(eRewardConditions.WIN_FIGHT, "NA", new(eRewardTypes.DigiPoint, Amount: digi)),
            new(second, row["condition_value_2"], reward),
            new(third, row["condition_value_3"], new(eRewardTypes.GoldPoint, Amount: gold)),
        ];
    }

    public CChallenge Challenge { get; }

    /// <summary>Its place in the challenge, counted from 0.</summary>
    public int Number => Challenge.m_fights.IndexOf(this);

    public int m_iNoOfRewards => m_rewards.Count;

    /// <summary>Whether the player has won this reward.</summary>
    public bool IsWon(int reward) => Record[reward] == Won;

    public int RewardsWon => Record.Count(sign => sign == Won);

    /// <summary>The first reward opens the next fight.</summary>
    public bool IsPassed => RewardsWon > 0;

    string Record => Challenge.Record[Number];

    /// <summary>Remembers that the player has won a reward.</summary>
    public void Win(int reward)
    {
        string[] all = Challenge.Record;
        all[Number] = $"{Record[..reward]}{Won}{Record[(reward + 1)..]}";
        Challenge.Record = all;
    }

    /// <summary>Whether the player has broken a rule, and so gets no rewards. Some rules cannot be enforced in the ring, only judged afterwards.</summary>
    public bool IsRuleBroken(FightAnalysisData fight) => fight.End == FightEnd.TimeUp
        || Rules.ContainsKey(SpecialRule.NoSpecials) && fight.Specials > 0
        || Rules.TryGetValue(SpecialRule.TimeGoal, out float seconds) && fight.m_fFightTime > seconds;

    public string GetFightModifierText() => string.Join('\n', Rules.Select(rule => Texts.Say($"{rule.Key}_text|{rule.Value}")));
}
