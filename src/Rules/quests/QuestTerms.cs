using static Clankdown.Rules.QuestTarget;

namespace Clankdown.Rules;

/// <summary>What a task asks for and pays: a row of quests.csv, whose first lines explain the columns.</summary>
public sealed record QuestTerms
{
    public ToDo Deed { get; init; }

    /// <summary>How often it has to be done, and in how many fights.</summary>
    public Goal Times { get; init; }
    public Goal Fights { get; init; }

    /// <summary>How these fights have to end.</summary>
    public Result Result { get; init; } = Result.Any;

    /// <summary>Names or conditions of the player's robots. A task of the menu may also name another thing, or a currency.</summary>
    public string[] Subject { get; init; } = [];
    public string[] Rivals { get; init; } = [];

    /// <summary>The blows that count.</summary>
    public Actions Blows { get; init; } = Actions.Any;

    /// <summary>The blows of <see cref="Actions.MultipleActions"/>: each has to be struck so often.</summary>
    public eCharacterState[] Kinds { get; init; } = [];

    /// <summary>The share of a quick-time event that has to succeed.</summary>
    public float Share { get; init; } = 1;

    /// <summary>The ladder that has to be won again; null: any.</summary>
    public eLadders? Ladder { get; init; }

    /// <summary>The special that has to be unlocked or upgraded; null: any.</summary>
    public eSpecialPowerType? Special { get; init; }

    /// <summary>Null if it pays nothing.</summary>
    public QuestRewardData? Reward { get; init; }

    /// <summary>The price to skip it; null if that is impossible.</summary>
    public (ePurchaseType Currency, int Amount)? SkipPrice { get; init; }

    public bool IsOfMenu => QuestTarget.IsOfMenu(Deed);

    /// <summary>Null if the row has a mistake, which is reported.</summary>
    public static QuestTerms? Read(Row row)
    {
        if (!(row.Enum("deed", out ToDo deed) & row.Int("number", out int number, otherwise: 0) & row.Int("wins", out int wins, otherwise: 0)
            & row.Enum("reward", out eRewardTypes reward) & row.Int("amount", out int amount)
            & row.Int("skip", out int price) & row.Enum("currency", out ePurchaseType currency)))
            return null;

        QuestTerms terms = new()
        {
            Deed = deed,
            Times = row["number"] == "0" ? Goal.Never : Goal.AtLeast(number),
            Fights = Goal.AtLeast(wins),
            Result = wins > 0 ? Result.Win : Result.Any,
            Subject = row["robot"].Split(':', StringSplitOptions.RemoveEmptyEntries),
            Rivals = row["rival"].Split(':', StringSplitOptions.RemoveEmptyEntries),
            Reward = QuestRewardData.Of(reward, amount, row["card"]),
            SkipPrice = (currency, price),
        };

        string what = row["what"];
        if (what == "")
            return terms;
        if (terms.IsOfMenu)
            return Strings.FindMember<eSpecialPowerType>(what) is { } special ? terms with { Special = special } : terms with { Subject = [what] };
        if (Numeral.TryRead(what, out float share))
            return terms with { Share = share };
        return row.Enum("what", out Actions blows) ? terms with { Blows = blows } : null;
    }
}
