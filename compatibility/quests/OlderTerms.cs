using static Clankdown.Compatibility.OlderTerms;

namespace Clankdown.Compatibility;

/// <summary>What an <see cref="ObjectiveText"/> asks for, in its own words: it knows more of them than quests.csv. A <see cref="DailyQuestTarget"/> counts it.</summary>
public sealed record OlderTerms : QuestTerms
{
    /// <summary>The texts that it was made from.</summary>
    public TaskTexts Texts { get; init; } = new("", "", "");

    public Deeds ToDo { get; init; }
    public Goal OlderTimes { get; init; }
    public Goal OlderFights { get; init; }

    /// <summary>How these fights have to end.</summary>
    public Results Result { get; init; } = Results.Any;

    public Attacks OlderBlows { get; init; } = Attacks.Any;

    /// <summary>The blows of <see cref="Attacks.MultipleActions"/>: each has to be struck so often.</summary>
    public eCharacterState[] Kinds { get; init; } = [];

    /// <summary>The ladder that has to be won again; null: any.</summary>
    public eLadders? Ladder { get; init; }

    /// <summary>Whether a task of the menu also counts what the player has already.</summary>
    public bool CountsWhatIsThere { get; init; } = true;

    /// <summary>The deed that an objective asks for.</summary>
    public enum Deeds
    {
        None,

        // in fights
        Hit,
        Get_Hit,
        Block,
        Knock_Down,
        Get_Knock_Down,
        Knock_Down_All,
        Tag,
        QTE_SP,
        QTE_SP_Defence,
        QTE_SP_Damage,
        QTE_SP_1_Defence,
        QTE_SP_1_Damage,
        QTE_SP_2_Defence,
        QTE_SP_2_Damage,
        Win_Boss_Fight,
        Replay,

        // in the menu
        Equip,
        Levelup,
        Rankup,
        Buy,
        Unlock_SP,
        Unlock_SP_All,
        Upgrade_SP,
        Upgrade_SP_All,
        Earn,
        Spend,
    }

    /// <summary>How a count is compared with its limit.</summary>
    public enum Signs { None, EqualsTo, GreaterThan, GreaterThanEqualsTo, LessThan, LessThanEqualsTo }

    /// <summary>The required result of the fight.</summary>
    public enum Results { None, Any, Win, Lose }

    /// <summary>Which attacks count.</summary>
    public enum Attacks
    {
        None, Any, LP, HP, LP_HP, LP_Combo, HP_Combo, LP_HP_Combo, SP, SP_1, SP_2, SP_3, SP_All, LP_SP, HP_SP, MultipleActions,
    }

    /// <summary>Conditions for the robots or cards of a task of the menu.</summary>
    [Flags]
    public enum Properties
    {
        None = 0, rank_up = 1, upgrade = 2, synergy = 4, support_card = 8, boost = 16, first = 32, second = 64, third = 128, all = 256,
        ladderNo = 512, damage = 1024, health = 2048, sp_1 = 4096, sp_2 = 8192, sp_3 = 16384, level_up = 32768,
    }
}

/// <param name="Objective">See <see cref="ObjectiveText"/>.</param>
/// <param name="Reward">JSON, such as {"REWARD":{"rwd":"Buff", …}}.</param>
/// <param name="Skip">The price to skip it, also as JSON: {"DIGI_POINTS":90}.</param>
public sealed record TaskTexts(string Objective, string Reward, string Skip);

/// <summary>How often something has to be done: more than 25 times, for example.</summary>
public readonly record struct Goal(Signs Sign, int Number)
{
    /// <summary>The lowest count that is enough: "> 10" needs 11.</summary>
    public int Least => Math.Max(0, Sign switch { Signs.GreaterThan => Number + 1, Signs.LessThan => Number - 1, _ => Number });

    public bool IsMet(int count) => Sign switch
    {
        Signs.EqualsTo => count == Number,
        Signs.GreaterThan => count > Number,
        Signs.GreaterThanEqualsTo => count >= Number,
        Signs.LessThan => count < Number,
        Signs.LessThanEqualsTo => count <= Number,
        _ => false,
    };
}
